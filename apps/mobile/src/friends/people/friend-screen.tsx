/*
 * Shows one friend's page: who they are, a ping, their week, their lifting and food if the profile
 * has them, and recent posts, with their removal at the end. A single read by the id in the route
 * supplies it all, and the parts below take the whole profile and pick what they need. Until it
 * has arrived, `Without` stands in for the page. Removing a friend waits for the backend, unlike
 * changes that are shown first and taken back later.
 */
import { type FriendProfile, monthLabel, nounFor } from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/api/account';
import { squadApi } from '@/api/squad';
import { useSquad } from '@/store/squad';
import { useMassUnit } from '@/store/units';
import {
  Btn,
  Card,
  DeleteRow,
  Empty,
  Group,
  Heard,
  haptic,
  LoadError,
  Page,
  Pill,
  Row,
  Skeleton,
  Stats,
  showConfirm,
  showFailure,
  T,
  useCloseTo,
} from '@/ui';

import { takeOutFriend } from '../post/kept-posts';
import { readWithReactions } from '../post/send-reactions';
import { openSquad, squadHref } from '../squad-href';
import { Hint, handleBeside, UserAvatar } from '../squad-look';
import { openPing, usePingState } from '../week/pings';
import { FriendFoodCard } from './friend-food';
import { FriendLifting } from './friend-lifting';
import { lockedText, sharesText } from './friend-words';
import { recentRow } from './recent-row';

/** With a way to all posts, so many stand on the page. */
const RECENT = 5;

/** A friend: their week, and what they have shared lately. */
export function FriendScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { data, error, refresh } = useSquad(() => readWithReactions(() => squadApi.friend(id)), [id]);
  const [removing, setRemoving] = useState(false);
  const close = useCloseTo('/squad');
  // Asks for data first, so a failed re-read leaves a page that is already shown in place. The
  // hooks all stand above this return, since React needs them in the same order on each render.
  if (!data) return <Without error={error} onRetry={refresh} />;

  const { user, verifiedThisWeek, lockedMinutesWeek, prsThisMonth, workoutStats, food, shares } = data;
  // Nothing is taken away before the backend has agreed: on a failure the page stays, the row can
  // be tapped again and the user is told why. On success `removing` stays on, so the row can't be
  // tapped while the page closes.
  const remove = async () => {
    setRemoving(true);
    try {
      await api.removeFriend(id);
    } catch (error) {
      setRemoving(false);
      haptic.warning();
      showFailure(`Couldn't remove ${user.name}`, error);
      return;
    }
    // Reached only when the call above went through, because the `catch` returns.
    takeOutFriend(id);
    close();
  };
  // Goes through a confirmation, so a stray tap on the row changes nothing.
  const askToRemove = () =>
    showConfirm('Remove friend?', `${user.name} will no longer see your posts, and you won't see theirs.`, {
      text: 'Remove',
      style: 'destructive',
      onPress: remove,
    });
  return (
    <Page title={user.name}>
      <Head friend={data} />
      <PingFriend friend={data} />
      <Stats
        items={[
          { value: verifiedThisWeek ?? '—', label: nounFor(verifiedThisWeek ?? 0, 'Block lock-in') },
          {
            value: lockedMinutesWeek === null ? '—' : lockedText(lockedMinutesWeek),
            label: 'locked this week',
          },
          { value: prsThisMonth ?? '—', label: `${nounFor(prsThisMonth ?? 0, 'PR')} this mo` },
        ]}
      />
      {workoutStats && <FriendLifting stats={workoutStats} />}
      {food && <FriendFoodCard name={user.name} food={food} />}
      <Recent friend={data} />
      <Hint text={sharesText(user.name, shares)} />
      <Group>
        <DeleteRow label={removing ? 'Removing…' : 'Remove friend'} busy={removing} onPress={askToRemove} />
      </Group>
    </Page>
  );
}

/**
 * Tells three cases apart: a 404 means that the friendship is over, and a retry wouldn't help;
 * another error offers one; no error yet means that it is still loading.
 */
const Without = ({ error, onRetry }: { error: number | null; onRetry: () => void }) => (
  <Page title="">
    {error === 404 ? (
      <Empty icon="users" title="Not friends anymore" sub="You two aren't friends anymore." />
    ) : error !== null ? (
      <LoadError what="this friend" onRetry={onRetry} />
    ) : (
      [120, 76, 200].map((height) => <Skeleton key={height} height={height} />)
    )}
  </Page>
);

interface FriendProps {
  friend: FriendProfile;
}

/**
 * Leaves out what the profile doesn't have, line by line, so a friend without a handle or a date
 * still gets a tidy card.
 */
function Head({ friend: { user, friendsSince, lockedNow, streakDays } }: FriendProps) {
  const handle = handleBeside(user);
  // A single day is no streak yet: 1 shows nothing, 2 shows "2 day streak".
  const hasStreak = streakDays > 1;
  return (
    <Card level={2} style={styles.head}>
      <UserAvatar user={user} size={64} />
      <View style={styles.words}>
        <T v="h2">{user.name}</T>
        {handle && <T v="sub" muted selectable>{`@${handle}`}</T>}
        {friendsSince && <T v="cap" muted>{`Friends since ${monthLabel(friendsSince)}`}</T>}
        {(lockedNow || hasStreak) && (
          <View style={styles.pills}>
            {lockedNow && <Pill kind="ok" label="Locked in now" />}
            {hasStreak && <Pill label={`${streakDays} day streak`} />}
          </View>
        )}
      </View>
    </Card>
  );
}

/**
 * Shows the button while a ping can be sent and a disabled note once it has been; in another
 * state, nothing. `Heard` stays mounted around the note even when empty, so that a screen reader
 * hears "Pinged today" arrive.
 */
function PingFriend({ friend: { user, ping } }: FriendProps) {
  const state = usePingState(user.userId, ping);
  return (
    <>
      {state === 'ready' && <Btn icon="bell" label="Ping to lock in" onPress={() => openPing(user)} />}
      <Heard>{state === 'sent' && <Btn kind="secondary" disabled label="Pinged today" />}</Heard>
    </>
  );
}

/**
 * Lists the newest posts, or says that there are none. The way to all posts is offered in both
 * cases, as long as the profile has `ping`.
 */
function Recent({ friend: { user, recent, ping } }: FriendProps) {
  const unit = useMassUnit();
  // `ping` also decides how many posts are listed. With it there is a row to the rest, so five are
  // enough; without it `slice(0, undefined)` keeps them all, since they couldn't be reached
  // otherwise.
  const allPosts = ping && (
    <Row icon="list" label="All posts" onPress={openSquad('/squad/friend-posts/[id]', { id: user.userId })} />
  );
  if (recent.length === 0) {
    return (
      <>
        <Empty
          icon="history"
          title="Nothing shared lately"
          sub="Workouts and lock-ins they share show up here."
        />
        {allPosts && <Group>{allPosts}</Group>}
      </>
    );
  }
  return (
    <Group header="Recent">
      {recent.slice(0, ping && RECENT).map(({ post }) => {
        // `ending` is taken out because the row has no such prop: it becomes a pill at the end, in
        // place of the chevron.
        const { ending, ...row } = recentRow(post, unit);
        return (
          <Row
            key={`${post.authorId} ${post.id}`}
            {...row}
            trail={ending && <Pill {...ending} />}
            chevron={!ending}
            onPress={() =>
              router.push(squadHref('/squad/post/[author]/[id]', { author: post.authorId, id: post.id }))
            }
          />
        );
      })}
      {allPosts}
    </Group>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, minWidth: 0 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 6 },
});
