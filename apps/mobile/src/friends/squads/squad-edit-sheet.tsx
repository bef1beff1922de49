/*
 * The sheet that makes a squad or edits one, depending on whether the route carries an id. What
 * the user changes is laid over the squad as the store has it, and `readDraft` turns the outcome
 * into people to invite and people to remove. Saving passes these to `squadActions` and closes the
 * sheet only if that worked. Deleting or leaving takes a separate way through a confirmation.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { squadApi } from '@/api/squad';
import { useSquad } from '@/store/squad';
import { Field, Group, haptic, LinkBtn, Row, showActionSheet, T, useCloseTo } from '@/ui';

import { homeReads } from '../feed/home-data';
import { othersOf, peopleOf, pickedFor, readDraft, type Ticks } from './squad-draft';
import { PersonRow, SquadForm, showFailureSheet, WithoutFriends } from './squad-form';
import { SQUAD_NAME_MAX, type SquadListItem, squadActions, useSquads } from './squads-store';
import { SquadsUnread } from './squads-unread';

/** Makes a squad, or changes one. */
export function SquadEditSheet() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const { squads, loaded } = useSquads();
  // Until the list is loaded, a squad that exists can't be found in it, and `SquadEdit` would take
  // the missing squad for a new one.
  if (id && !loaded) return <SquadsUnread title="Edit squad" />;
  return <SquadEdit squad={squads.find((squad) => squad.id === id)} />;
}

/**
 * The copy from the first render steps in only when the squad drops out of the list; as long as it
 * is there, the current one counts.
 */
function SquadEdit({ squad: current }: { squad: SquadListItem | undefined }) {
  // Without the one that is gone meanwhile, the sheet would make a new squad.
  const [opened] = useState(current);
  const squad = current ?? opened;
  // Only what the user changes is kept here; the rest is as it is now.
  const [typed, setTyped] = useState<string>();
  // Holds only the people who were toggled. For a squad of "me" and "ana", `{ ana: false, cem:
  // true }` gives "me" and "cem" as picked.
  const [ticked, setTicked] = useState<Ticks>({});
  const [pin, setPin] = useState<boolean>();
  // `??` lets an emptied field stay empty. With `||` the old name would jump back as soon as the
  // last letter was deleted.
  const name = typed ?? squad?.name ?? '';
  const picked = pickedFor(squad, ticked);
  // Here too `??` matters: a pin switched off is `false` and must win over the stored `true`.
  const pinned = pin ?? squad?.pinned ?? false;
  const [saving, setSaving] = useState(false);
  const close = useCloseTo('/squad');

  const stats = useSquad(homeReads.stats, [], { cache: 'stats' });
  // A squad still to be made has no board, so nothing is requested for it.
  const members = useSquad(async () => (squad ? squadApi.stats(squad.id) : null), [squad?.id]);
  const friends = othersOf(stats.data);
  // Leaves out the user and entries without a `friendship` value.
  const alsoIn = (members.data?.entries ?? []).filter(({ user, friendship }) => !user.me && friendship);
  const { canManage, canSave, invite, remove } = readDraft({
    squad,
    name,
    picked,
    friendIds: friends.map(({ userId }) => userId),
  });

  const save = async () => {
    // `saving` stops a second press from sending the same changes, or making the squad twice.
    if (!canSave || saving) return;
    setSaving(true);
    const wanted = name.trim();
    // A plain member sends no name, just as the name field isn't shown to them.
    const failure = squad
      ? await squadActions.update(squad, { name: canManage ? wanted : undefined, invite, remove, pinned })
      : await squadActions.create(wanted, invite, pinned);
    setSaving(false);
    // The sheet stays open with everything typed and ticked, so saving can be tried again.
    if (failure) return showFailureSheet("Couldn't save the squad", failure);
    haptic.success();
    close();
  };
  const toggle = (id: string) => {
    // A plain member can't untick people who are in or invited, because `readDraft` gives that
    // role nobody to remove. People they have just ticked can still be unticked.
    if (!canManage && peopleOf(squad).includes(id)) return;
    // Stores the opposite of what the row shows, so the first press on a member, who has no entry
    // yet, gives `false`.
    setTicked((ticks) => ({ ...ticks, [id]: !picked.includes(id) }));
  };
  // The count covers new invites only, and a squad that exists always reads "Your friends".
  const friendsHeader = squad
    ? 'Your friends'
    : invite.length > 0
      ? `${invite.length} to invite`
      : 'Invite friends';
  return (
    <SquadForm
      title={squad ? 'Edit squad' : 'New squad'}
      onCancel={close}
      action={{ label: squad ? 'Save' : 'Create', onPress: save, disabled: !canSave, busy: saving }}
    >
      {canManage && (
        <Field
          label="Squad name"
          placeholder="Gym boys"
          autoFocus={!squad}
          autoCapitalize="words"
          maxLength={SQUAD_NAME_MAX}
          returnKeyType="done"
          value={name}
          onChangeText={setTyped}
        />
      )}
      {friends.length > 0 ? (
        <Group header={friendsHeader}>
          {friends.map((user) => (
            <PersonRow
              key={user.userId}
              user={user}
              sub={standing(squad, user.userId)}
              picked={picked.includes(user.userId)}
              onToggle={() => toggle(user.userId)}
            />
          ))}
        </Group>
      ) : (
        <WithoutFriends
          stats={stats}
          none={squad ? 'No friends to invite yet.' : 'Add a friend first, then make a squad with them.'}
        />
      )}
      {alsoIn.length > 0 && (
        <Group header="Also in it">
          {alsoIn.map(({ user }) => (
            <PersonRow
              key={user.userId}
              user={user}
              {...(canManage && {
                picked: picked.includes(user.userId),
                onToggle: () => toggle(user.userId),
              })}
            />
          ))}
        </Group>
      )}
      <Group>
        <Row
          label="Pin this squad"
          sub="Friends opens to it, and it's first in the row. One squad at a time."
          toggle={{ value: pinned, onChange: setPin }}
        />
      </Group>
      <T v="cap" muted>
        Friends you pick get an invite. Everyone who joins sees on its board what the others share of their
        week, friends or not. Posts stay between friends.
      </T>
      {squad && (
        <LinkBtn
          label={squad.role === 'owner' ? 'Delete squad' : 'Leave squad'}
          onPress={() => askToRemove(squad, close)}
        />
      )}
    </SquadForm>
  );
}

/**
 * Membership is looked at first, so somebody in both lists reads "In".
 */
const standing = (squad: SquadListItem | undefined, userId: string) =>
  squad?.members.includes(userId) ? 'In' : squad?.invited.includes(userId) ? 'Invited' : undefined;

/**
 * The owner's removal deletes the squad for everyone, while anybody else just leaves it. The store
 * gets the same call for both; only the wording differs here.
 */
function askToRemove(squad: SquadListItem, onRemoved: () => void) {
  const isOwner = squad.role === 'owner';
  const verb = isOwner ? 'Delete' : 'Leave';
  const remove = async () => {
    haptic.warning();
    // Closes the sheet before the request is answered. A failure is therefore told later, over the
    // screen the user has gone back to.
    onRemoved();
    const failure = await squadActions.remove(squad);
    if (failure) showFailureSheet(`Couldn't ${verb.toLowerCase()} the squad`, failure);
  };
  showActionSheet({
    title: `${verb} ${squad.name}?`,
    message: `${isOwner ? 'It goes for everyone in it. ' : ''}Your friends stay your friends.`,
    options: [{ label: `${verb} squad`, destructive: true, onPress: remove }],
  });
}
