/*
 * Puts together the Friends tab from several independent reads: squads and invitations, handle,
 * feed, the friends' week, the user's photo and screen time. A skeleton covers the content until
 * they have settled or the longest wait is over. The chosen squad then decides whose week is shown
 * and which posts pass the feed's filter. After a block the feed reads itself again, and the tab
 * refreshes the two weeks and the squads, since the blocked person may be in those as well.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { squadApi } from '@/api/squad';
import { useStore } from '@/store';
import { type SquadData, useBell, useSquad } from '@/store/squad';
import { useFresh } from '@/store/use-fresh';
import { Btn, Empty, Page, Reveal } from '@/ui';

import { useCheckinWatch } from '../post/checkin-watch';
import { readWithReactions } from '../post/send-reactions';
import { openSquad } from '../squad-href';
import { GroupInviteCard, SquadSuggestCard } from '../squads/invite-cards';
import { SquadChips } from '../squads/squad-chips';
import { squadActions, useSquads } from '../squads/squads-store';
import { FriendsWeek, FriendsWeekSkeleton } from '../week/friends-week';
import { useOwnScreenTime } from '../week/own-screen-time';
import { homeReads } from './home-data';
import { HandlePrompt, NamePrompt } from './prompts';
import { SquadFeed, SquadFeedSkeleton } from './squad-feed';

/**
 * A failed read counts as settled, so one broken answer does not hold the whole tab back. An error
 * of 0 counts too, hence the comparison with null.
 */
const isSettled = ({ data, error }: Pick<SquadData<unknown>, 'data' | 'error'>) =>
  data !== null || error !== null;

/** By then slow answers have come too. Whatever came later would push down what is being read. */
const LONGEST_WAIT_MS = 5000;

function readSquads() {
  void useBell.getState().refresh();
  void squadActions.refresh();
}

/** The Friends tab: the week with friends, and what they have shared. */
export function SquadHome() {
  const { squads, selected, invites, settled } = useSquads();
  const handle = useSquad(homeReads.handle, [], { cache: 'handle' });
  // The user is among those whom the backend names.
  const name = useStore(({ profile }) => profile?.name);
  const feed = useSquad(homeReads.feed, [name], { cache: 'feed' });
  useCheckinWatch(feed.data?.items, feed.refresh);
  const friends = useSquad(homeReads.stats, [name], { cache: 'stats' });
  const avatar = useSquad(homeReads.avatar, [], { cache: 'avatar' });
  // With no squad chosen this yields null without a request. The cache key carries the squad's id,
  // which keeps the weeks of two squads apart.
  const members = useSquad(
    async () => (selected ? squadApi.stats(selected.id) : null),
    [selected?.id, name],
    { cache: selected && `stats:${selected.id}` },
  );
  // It was deleted, or the user taken out: the squads are out of date.
  const isGone = members.error === 404;
  // The effect hangs on the boolean, not on the error or the read, so one refresh is sent when the
  // 404 appears rather than one per render.
  useEffect(() => {
    if (isGone) void squadActions.refresh();
  }, [isGone]);
  const screen = useOwnScreenTime();
  const unread = useBell((bell) => bell.unread);
  useFresh(readSquads);

  // The chosen squad's own week is left out on purpose: it is read anew with each choice, and the
  // rest of the tab need not wait for it. Screen time is undefined while unknown.
  const ready = [handle, feed, friends, avatar].every(isSettled) && screen !== undefined && settled;
  // The figures of the squad chosen before never stand under the new one's name.
  const week = selected
    ? { ...members, data: members.data?.group === selected.id ? members.data : null }
    : friends;
  // A feed that has not loaded is not taken for having no friends: its count is undefined, not 0.
  // No friends but one squad, or one open request, also keeps the normal content.
  const alone = feed.data?.friendCount === 0 && feed.data.requests.length === 0 && squads.length === 0;
  // Undefined keeps the composer's skeleton, so it is passed only while the read is open. A failed
  // read gives null, the same as having no photo, or the skeleton would stay.
  const photo = avatar.data ? avatar.data.photo : avatar.error === null ? undefined : null;
  return (
    <Page
      title="Friends"
      gap={14}
      icons={[
        { icon: 'userPlus', label: 'Add friends', onPress: openSquad('/squad/find') },
        {
          icon: 'bell',
          label: 'Notifications',
          badge: unread,
          onPress: openSquad('/squad/notifications'),
        },
      ]}
    >
      <NamePrompt handle={handle.data?.handle} />
      <Reveal
        ready={ready}
        capMs={LONGEST_WAIT_MS}
        style={styles.content}
        skeleton={
          <>
            <FriendsWeekSkeleton />
            <SquadFeedSkeleton />
          </>
        }
      >
        {invites.map((invite) => (
          <GroupInviteCard key={invite.groupId} invite={invite} />
        ))}
        {handle.data && !handle.data.handle && <HandlePrompt />}
        {alone ? (
          <BringAFriend />
        ) : (
          <>
            <SquadChips squads={squads} selected={selected} />
            {selected?.suggested && <SquadSuggestCard squad={selected} stats={friends.data} />}
            <FriendsWeek
              stats={week}
              screen={screen}
              squadId={selected?.id}
              people={selected?.members.length}
              onInvite={selected && openSquad('/squad/squad-invite', { id: selected.id })}
            />
            <SquadFeed
              feed={feed}
              onBlock={() =>
                readWithReactions(() =>
                  Promise.all([friends.refresh(), members.refresh(), squadActions.refresh()]),
                )
              }
              avatar={photo}
              squad={selected}
            />
          </>
        )}
      </Reveal>
    </Page>
  );
}

/**
 * Stands in for the week and the feed together, so the composer is not shown either.
 */
const BringAFriend = () => (
  <Empty
    icon="users"
    title="Bring a friend"
    sub="See each other's workouts and lock-ins, and compare your week."
    action={<Btn icon="users" label="Add friends" onPress={openSquad('/squad/find')} />}
  />
);

const styles = StyleSheet.create({ content: { gap: 14 } });
