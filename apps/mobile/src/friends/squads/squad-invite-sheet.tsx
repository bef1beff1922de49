/*
 * The sheet that invites people into an existing squad, from the user's friends or from a search.
 * Ticked ids are the state that counts; they outlive a change of the search text and are sent
 * together. People who are in the squad or invited are left out of every list that can be ticked,
 * and pending invites are shown apart, without a tick.
 */
import { type SquadUser, toggled } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { failureText } from '@/api/req';
import { squadApi } from '@/api/squad';
import { useSquad } from '@/store/squad';
import { Field, Group, Heard, haptic, T, useCloseTo } from '@/ui';

import { homeReads } from '../feed/home-data';
import { SHORTEST_SEARCH, useFoundPeople } from '../people/use-found-people';
import { othersOf, peopleOf } from './squad-draft';
import { Muted, PersonRow, SquadForm, showFailureSheet, WithoutFriends } from './squad-form';
import { type SquadListItem, squadActions, useSquads } from './squads-store';
import { SquadsUnread } from './squads-unread';

/** Invites friends, or anybody, into a squad. */
export function SquadInviteSheet() {
  const { id, suggest } = useLocalSearchParams<{ id: string; suggest?: string }>();
  const { squads, loaded } = useSquads();
  // `SquadInvite` reads the suggested people just once, when it mounts, so it must not mount
  // before the squads are there.
  if (!loaded) return <SquadsUnread title="Invite" />;
  return (
    <SquadInvite id={id} squad={squads.find((squad) => squad.id === id)} wasSuggested={suggest === '1'} />
  );
}

interface SquadInviteProps {
  id: string;
  squad: SquadListItem | undefined;
  /** Opened from the card that suggests people. */
  wasSuggested: boolean;
}

function SquadInvite({ id, squad, wasSuggested }: SquadInviteProps) {
  // Starts with the suggested people ticked if the sheet was opened for them, otherwise with
  // nobody.
  const [picked, setPicked] = useState((wasSuggested && squad?.suggested) || []);
  // `picked` holds ids only. This keeps the people behind them, so that somebody found by a search
  // still has a name once the results have changed.
  const [known, setKnown] = useState<readonly SquadUser[]>([]);
  const [typed, setTyped] = useState('');
  const [sending, setSending] = useState(false);
  const close = useCloseTo('/squad');

  const stats = useSquad(homeReads.stats, [], { cache: 'stats' });
  // The squad's id is part of the cache name, which keeps the boards of different squads apart.
  const members = useSquad(() => squadApi.stats(id), [id], { cache: `stats:${id}` });
  const within = peopleOf(squad);
  const isOutside = ({ userId }: SquadUser) => !within.includes(userId);
  const allFriends = othersOf(stats.data);
  const friends = allFriends.filter(isOutside);
  // Counts only if the answer names this very group; otherwise another squad's invites could stand
  // under this heading.
  const pending = (members.data && members.data.group === id && members.data.invited) || [];
  // People who are ticked but not in the list of friends, mostly from a search. They get a group
  // of their own so that they can be unticked after the search is cleared.
  const elsewhere = known.filter(
    ({ userId }) => picked.includes(userId) && !friends.some((friend) => friend.userId === userId),
  );
  const query = typed.trim();
  const { found, failure: unfound, search } = useFoundPeople(query);

  const send = async () => {
    if (!squad || picked.length === 0 || sending) return;
    setSending(true);
    // Nobody is removed here, and the pin is passed on as it stands, so this changes nothing but
    // the invites.
    const failure = await squadActions.update(squad, {
      invite: [...picked],
      remove: [],
      pinned: squad.pinned ?? false,
    });
    // Done before the failure is looked at, so the suggestion is answered whichever way the
    // invites went. The `false` invites nobody further, as the picked people were sent just above.
    if (wasSuggested) await squadActions.answerSuggestion(squad, false);
    setSending(false);
    if (failure) return showFailureSheet("Some invites didn't send", failure);
    haptic.success();
    close();
  };
  const row = (user: SquadUser) => (
    <PersonRow
      key={user.userId}
      user={user}
      picked={picked.includes(user.userId)}
      onToggle={() => {
        // Replaces an older copy of the same person instead of adding a second one. Unticking
        // leaves the person here, which does no harm because `elsewhere` also asks whether the id
        // is picked.
        setKnown((users) => [...users.filter(({ userId }) => userId !== user.userId), user]);
        setPicked((ids) => toggled(ids, user.userId));
      }}
    />
  );
  // Empty both before there are results and when each result is filtered out; `nobody` and the
  // check on `found` below tell these apart.
  const people = found?.filter((user) => isOutside(user) && !user.me) ?? [];
  const isSearching = query.length >= SHORTEST_SEARCH;
  // Reached with results only when all of them were filtered out. One hit who is a member gives
  // the first text, an empty result the second.
  const nobody = found?.length ? 'In it or invited already.' : 'Nobody found yet.';
  return (
    <SquadForm
      title={squad ? `Invite to ${squad.name}` : 'Invite'}
      onCancel={close}
      action={{
        label: picked.length > 0 ? `Send (${picked.length})` : 'Send',
        onPress: send,
        disabled: !squad || picked.length === 0,
        busy: sending,
      }}
    >
      {pending.length > 0 && (
        <Group header={`Pending in ${squad?.name ?? 'this squad'}`}>
          {pending.map((user) => (
            <PersonRow
              key={user.userId}
              user={user}
              trail={
                <T v="sub" muted>
                  Invited
                </T>
              }
            />
          ))}
        </Group>
      )}
      <Field
        icon="search"
        aria-label="Search by name or handle"
        placeholder="Search by name or @handle"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={search}
      />
      {isSearching && people.length > 0 && <Group header="People">{people.map(row)}</Group>}
      <Heard>
        {isSearching && people.length === 0 && (unfound || found) && (
          <Muted text={unfound ? failureText(unfound, "Couldn't search.") : nobody} />
        )}
      </Heard>
      {elsewhere.length > 0 && <Group header="Picked">{elsewhere.map(row)}</Group>}
      {friends.length > 0 ? (
        <Group header="Your friends">{friends.map(row)}</Group>
      ) : (
        <WithoutFriends
          stats={stats}
          none={
            allFriends.length > 0 ? 'All your friends are in it or invited.' : 'No friends to invite yet.'
          }
        />
      )}
    </SquadForm>
  );
}
