import type { IconName } from '../icons/drawings';
import { Page } from '../page/page';
import { Empty } from './empty';

export interface NotBuiltYetProps {
  title: string;
  icon: IconName;
}

/** Stands where a screen will be, and says so. */
export const NotBuiltYet = ({ title, icon }: NotBuiltYetProps) => (
  <Page title={title}>
    <Empty icon={icon} title="Not here yet" sub={`${title} is still being built. It comes with an update.`} />
  </Page>
);
