/*
 * Tells the user that a link leads nowhere; its button replaces this route, so going back doesn't
 * return here.
 */
import { router } from 'expo-router';

import { Btn, Empty, Page } from '@/ui';

export const NotFoundScreen = () => (
  <Page>
    <Empty
      icon="link"
      title="There's nothing here"
      sub="The link is old, or a letter is missing."
      action={<Btn kind="secondary" label="Open Brovik" onPress={() => router.replace('/')} />}
    />
  </Page>
);
