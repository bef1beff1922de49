/*
 * Draws the privacy settings: who sees each kind of post, how new body check-ins start and whether
 * finished workouts post by themselves. The page reads the privacy store and hands its values
 * down; a pick goes back to the store as a patch with the one changed field. The settings show
 * only when `synced`, an error with a retry when merely `loaded`, and a skeleton before that. The
 * way to the blocked people needs `loaded` alone, so it stays within reach when the settings
 * couldn't be read.
 */
import { type Privacy, SHARE_LABEL, SHARE_OPTIONS, type Visibility } from '@brovik/shared';
import { router } from 'expo-router';

import { PRIVACY_LABEL, usePrivacy } from '@/store/settings';
import { useFresh } from '@/store/use-fresh';
import {
  type Choice,
  Group,
  haptic,
  type IconName,
  LoadError,
  Page,
  pickOne,
  Row,
  Skeleton,
  tellIfNotSaved,
} from '@/ui';

/**
 * Taken from the label table, so a row without a label doesn't compile. A kind added to that table
 * still needs its own row in `POSTS`.
 */
type PostKind = keyof typeof PRIVACY_LABEL;

const POSTS: { kind: PostKind; icon: IconName }[] = [
  { kind: 'workouts', icon: 'dumbbell' },
  { kind: 'lockIns', icon: 'verav' },
  { kind: 'cardio', icon: 'footprints' },
  { kind: 'meals', icon: 'utensils' },
  { kind: 'screenTime', icon: 'phone' },
  { kind: 'tasks', icon: 'check' },
];

const FRIENDS: Choice<Visibility> = { value: 'friends', label: 'Friends' };
const ONLY_ME: Choice<Visibility> = { value: 'me', label: 'Only me' };

/** An account may still hold "groups", which has become the same as friends. */
const shownAs = (visibility: Visibility) => (visibility === 'me' ? ONLY_ME : FRIENDS);

/**
 * Goes to the store directly instead of through the hook, so the handlers below can call it
 * outside of a render.
 */
const change = (patch: Partial<Privacy>) => tellIfNotSaved(usePrivacy.getState().set(patch));

/** Who sees what of the user. */
export function PrivacyScreen() {
  const { privacy, loaded, synced, load } = usePrivacy();
  useFresh(load);
  return (
    <Page title="Privacy">
      {synced ? (
        <>
          <Posts privacy={privacy} />
          <Posting privacy={privacy} />
        </>
      ) : loaded ? (
        // The defaults in its place would say that friends see what they may not see.
        <LoadError what="your privacy settings" onRetry={load} />
      ) : (
        <Skeleton height={430} />
      )}
      {/* Else it would move down under the thumb. */}
      {loaded && (
        <Group>
          <Row icon="shield" label="Blocked people" onPress={() => router.push('/you/blocked')} />
        </Group>
      )}
    </Page>
  );
}

const Posts = ({ privacy }: { privacy: Privacy }) => (
  <Group
    header="Who sees your posts"
    note="Friends are people you've added. Shared check-ins go to Friends. Your squads see what you share of your week, too."
  >
    {POSTS.map(({ kind, icon }) => {
      const label = PRIVACY_LABEL[kind];
      // A saved "groups" reads as Friends here and is handed to the picker as "friends". The
      // account keeps the old value until the user picks one.
      const now = shownAs(privacy[kind]);
      // `kind` is also the field's name in the settings: Only me for meals sends `{ meals: 'me'
      // }`.
      const pick = (visibility: Visibility) => change({ [kind]: visibility });
      return (
        <Row
          key={kind}
          icon={icon}
          label={label}
          value={now.label}
          onPress={() => pickOne(label, [FRIENDS, ONLY_ME], now.value, pick)}
        />
      );
    })}
    <Row
      icon="scan"
      label="Body check-ins"
      sub="How new check-ins start"
      value={SHARE_LABEL[privacy.checkins]}
      onPress={() =>
        pickOne('Body check-ins', SHARE_OPTIONS, privacy.checkins, (checkins) => {
          haptic.tick();
          change({ checkins });
        })
      }
    />
  </Group>
);

const Posting = ({ privacy }: { privacy: Privacy }) => (
  <Group header="Posting" note="Workouts that are private stay private until you choose otherwise.">
    <Row
      icon="share"
      label="Auto-post workouts"
      sub="Finished workouts post for whoever sees your workouts. Make any one private from its summary."
      toggle={{ value: privacy.autoPost, onChange: (autoPost) => change({ autoPost }) }}
    />
  </Group>
);
