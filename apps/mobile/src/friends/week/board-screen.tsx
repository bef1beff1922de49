/*
 * Shows a ranking of friends for one metric at a time, and reads it again when the metric or the
 * day changes. Before a read the phone reports its own focus time, so that the ranking can take it
 * in. The answer is tagged with the day it was asked for, and is drawn only while its metric and
 * day are still the current ones. Otherwise a skeleton stands in, or a retry line after a failure.
 */
import { type BoardEntry, type BoardMetric, within } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { squadApi } from '@/api/squad';
import { useStore } from '@/store';
import { useSquad } from '@/store/squad';
import { useMassUnit } from '@/store/units';
import { Chip, Chips, Group, LoadError, light, Page, Row, Skeleton, T, useToday } from '@/ui';

import { boardValue } from '../feed/post-texts';
import { openSquad } from '../squad-href';
import { Hint, UserAvatar } from '../squad-look';
import { resetsLine } from './week-view';

/**
 * The chips follow this order, and the note of the chosen metric stands below the ranking.
 */
const METRICS: readonly { value: BoardMetric; label: string; note: string }[] = [
  {
    value: 'verified',
    label: 'Block lock-ins',
    note: 'Locks ended on a Block. The server keeps score, not the phone.',
  },
  { value: 'focus', label: 'Focus time', note: 'Time locked in this week, from Brovik sessions.' },
  { value: 'volume', label: 'Volume', note: "Weight × reps across this week's sets, warm-ups aside." },
  { value: 'streak', label: 'Streak', note: 'Streak: days in a row with a workout or a lock-in.' },
];

/**
 * Milliseconds that a read may spend waiting for the focus report.
 */
const REPORT_MS = 3000;

/** Ranks friends by what they did since Monday. */
export function BoardScreen() {
  const [metric, setMetric] = useState<BoardMetric>('verified');
  const today = useToday();
  // A failed report is swallowed, so the ranking is read all the same.
  const { data, error, refresh } = useSquad(async () => {
    // A silent backend is given up only after half a minute.
    await within(
      REPORT_MS,
      useStore
        .getState()
        .reportFocusNow()
        .catch(() => {}),
    );
    // today is the day on which the read began. An answer asked for on Sunday and arriving on
    // Monday still carries Sunday, and so isn't shown.
    return { ...(await squadApi.board(metric)), day: today };
  }, [metric, today]);
  // Left open without a connection, it would call last week's this week's.
  const board = data?.metric === metric && data.day === today ? data : null;
  // After a switch of metric, data may still hold the previous one; board is then null, and with
  // no error the skeleton shows instead of figures under the wrong chip.
  return (
    <Page title="This week">
      <Chips scroll>
        {METRICS.map(({ value, label }) => (
          <Chip small key={value} label={label} on={value === metric} onPress={() => setMetric(value)} />
        ))}
      </Chips>
      {/* A streak goes on into the next week. */}
      {board && metric !== 'streak' && (
        <T v="cap" muted>
          {resetsLine(board.resetsInDays)}
        </T>
      )}
      {board ? (
        <>
          <Group>
            {board.entries.map((entry) => (
              <BoardRow key={entry.user.userId} entry={entry} metric={metric} />
            ))}
          </Group>
          <Hint text={METRICS.find(({ value }) => value === metric)?.note ?? ''} />
        </>
      ) : error === null ? (
        <Skeleton height={280} />
      ) : (
        <LoadError what="this week" onRetry={refresh} />
      )}
    </Page>
  );
}

/**
 * An entry that is hidden keeps its row and still opens the friend's page, but has neither rank
 * nor figure. The user's own row has no onPress.
 */
function BoardRow({ entry, metric }: { entry: BoardEntry; metric: BoardMetric }) {
  const { user, rank, value, hidden } = entry;
  const unit = useMassUnit();
  const row = (
    <Row
      lead={
        <View style={styles.lead}>
          <T v="h3" num style={[styles.rank, user.me && styles.ownRank]}>
            {/* Who doesn't share it may be the first. */}
            {!hidden && rank}
          </T>
          <UserAvatar user={user} />
        </View>
      }
      label={user.name}
      sub={hidden && 'Not shared'}
      trail={
        <T num muted={hidden}>
          {hidden ? '—' : boardValue(metric, value, unit)}
        </T>
      }
      chevron={false}
      onPress={user.me ? undefined : openSquad('/squad/friend/[id]', { id: user.userId })}
    />
  );
  return user.me ? <View style={styles.own}>{row}</View> : row;
}

/**
 * The fixed width of rank keeps avatars in line, also where the rank is left blank.
 */
const styles = StyleSheet.create({
  lead: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  rank: { width: 22, textAlign: 'center', color: light.text2 },
  ownRank: { color: light.tileInk },
  own: { backgroundColor: light.accentSoft },
});
