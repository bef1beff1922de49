/*
 * Two cards that bring people into squads: one answers an invitation the user got, the other
 * offers to invite people suggested for a squad of theirs. Both hand the work to `squadActions`
 * and keep only what their buttons need to show that a request is running. Neither removes itself;
 * whether a card is there follows from what its parent passes in.
 */
import { type GroupInvite, joinAnd, type WeekStats } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, Btn, Card, haptic, light, Press, showAlert, T } from '@/ui';

import { firstWord } from '../people/names';
import { openSquad } from '../squad-href';
import { UserAvatar } from '../squad-look';
import { type SquadListItem, squadActions } from './squads-store';

/** Answers whether it worked, and tells when it didn't. */
export async function answerInvite(squad: { id: string; name: string }, joins: boolean): Promise<boolean> {
  // `answer` resolves to a failure text, or to something falsy when it worked, hence the negation
  // in the result.
  const failure = await squadActions.answer({ groupId: squad.id }, joins);
  if (failure) showAlert(`Couldn't ${joins ? 'join' : 'decline'} ${squad.name}`, failure);
  return !failure;
}

/** An invitation into a squad, to be answered in place. */
export function GroupInviteCard({ invite }: { invite: GroupInvite }) {
  // Holds which of the two answers is on its way, so that one button spins while both are
  // disabled.
  const [answering, setAnswering] = useState<'join' | 'not now'>();
  const answer = async (joins: boolean) => {
    setAnswering(joins ? 'join' : 'not now');
    if (joins) haptic.success();
    // The result isn't needed here, since `answerInvite` shows the alert itself. The state is
    // cleared either way, so after a failure both buttons can be pressed again.
    await answerInvite({ id: invite.groupId, name: invite.name }, joins);
    setAnswering(undefined);
  };
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <UserAvatar user={invite.from} size={36} />
        <View style={styles.grows}>
          <T v="h3">{`${invite.from.name} invited you to ${invite.name}`}</T>
          <T v="cap" muted>
            Everyone in it sees what you share of your week.
          </T>
        </View>
      </View>
      <View style={styles.row}>
        <View style={styles.grows}>
          <Btn
            label="Join"
            loading={answering === 'join'}
            disabled={!!answering}
            onPress={() => answer(true)}
          />
        </View>
        <View style={styles.grows}>
          <Btn
            kind="secondary"
            label="Not now"
            loading={answering === 'not now'}
            disabled={!!answering}
            onPress={() => answer(false)}
          />
        </View>
      </View>
    </Card>
  );
}

/** Offers to invite the people whom an older build had in this squad, or whose invite didn't get through. */
export function SquadSuggestCard({ squad, stats }: { squad: SquadListItem; stats: WeekStats | null }) {
  const [busy, setBusy] = useState(false);
  // Suggestions are bare ids, and the names come from the week's board. An id without an entry
  // there gives an empty array, which `flatMap` drops: two suggested ids with one of them on the
  // board make one name.
  const names = (squad.suggested ?? []).flatMap((id) => {
    const friend = stats?.entries.find(({ user }) => user.userId === id);
    return friend ? firstWord(friend.user.name) : [];
  });
  // Also the case while `stats` is null, as no id can be given a name then.
  if (names.length === 0) return null;

  // The squad goes along whole, so the answer isn't limited to the people whose names were found.
  // The cross gives the same call `false`, and "Select friends" opens the invite sheet with
  // `suggest` set, which ticks the suggested people there.
  const inviteAll = async () => {
    setBusy(true);
    haptic.success();
    await squadActions.answerSuggestion(squad, true);
    setBusy(false);
  };
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <T v="h3" style={styles.grows}>{`Invite ${joinAnd(names)} to ${squad.name}?`}</T>
        <Press
          aria-label="Close"
          hitSlop={8}
          onPress={() => squadActions.answerSuggestion(squad, false)}
          pressedStyle={styles.dimmed}
        >
          <BrovikIcon name="x" size={18} color={light.text2} />
        </Press>
      </View>
      <View style={styles.row}>
        <View style={styles.grows}>
          <Btn label="Invite all" loading={busy} onPress={inviteAll} />
        </View>
        <View style={styles.grows}>
          <Btn
            kind="secondary"
            label="Select friends"
            disabled={busy}
            onPress={openSquad('/squad/squad-invite', { id: squad.id, suggest: '1' })}
          />
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grows: { flex: 1, minWidth: 0 },
  dimmed: { opacity: 0.5 },
});
