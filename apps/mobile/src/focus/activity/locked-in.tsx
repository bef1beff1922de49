/*
 * Loads the month's lock statistics and shows them as totals, a heat map and a list, with a button
 * to share them. The outer component chooses between skeleton, error and content; the inner one
 * gets statistics that are sure to be there. It also holds the picked day, because both the heat
 * map and the line above it show that day.
 */
import { counted, durationLabel, type LockStats, monthName, nounFor } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useHasBlock } from '@/focus/session/use-has-block';
import { useLockStats } from '@/store/lock-hooks';
import { Card, Group, LinkBtn, LoadError, Reveal, Row, Skeleton, Stats, T } from '@/ui';
import { share } from '@/ui/share';

import { dayFigure, HeatMap } from './heat-map';
import type { HeatMapDay } from './heat-map-days';

/** The month's locks: totals, a heat map, the longest, and how they ended. */
export function LockedIn() {
  // Statistics take precedence over a failure: the error shows only when there are none to
  // display.
  const { stats, failed, reload } = useLockStats('month');
  return (
    <View style={styles.section}>
      <T v="h2" role="heading" aria-level={2}>
        Locked in this month
      </T>
      <Reveal ready={!!stats || failed} skeleton={<Loading />}>
        {stats ? (
          <Month stats={stats} />
        ) : failed ? (
          <LoadError what="your stats" onRetry={reload} />
        ) : (
          <Loading />
        )}
      </Reveal>
    </View>
  );
}

/**
 * One placeholder for each of the three large blocks of the loaded month, at the same spacing.
 */
const Loading = () => (
  <View style={styles.blocks}>
    <Skeleton height={88} />
    <Skeleton height={206} />
    <Skeleton height={158} />
  </View>
);

function Month({ stats }: { stats: LockStats }) {
  const { totalMinutes, verified, sessions, streakDays, longestMinutes, month } = stats;
  // Stays undefined until a day is picked; the line beside the month's name then explains the
  // colours instead.
  const [picked, pick] = useState<HeatMapDay>();
  // Who has none ends a lock on the one on screen, which doesn't count.
  const hasBlock = useHasBlock('lock') || verified > 0;
  const total = durationLabel(totalMinutes);

  // Somebody without a Block shares a sentence that doesn't mention one, rather than a count of 0.
  const shareMonth = () => {
    const onBlock = hasBlock ? `${verified} ended on my Brovik Block, ` : '';
    share(
      `${total} locked in this month on Brovik, ${onBlock}${counted(streakDays, 'day')} locked in a row.`,
    );
  };
  // The month comes as 1 to 12 while Date counts from 0, hence the minus one: 12 becomes 11,
  // December. A longest lock of 0 minutes has two meanings, told apart by the number of sessions:
  // with some it was under a minute, with none there is no lock yet.
  return (
    <View style={styles.blocks}>
      <Stats
        items={[
          { value: total, label: 'locked', wide: true },
          ...(hasBlock ? [{ value: verified, label: 'on the Block' }] : []),
          { value: streakDays, label: `${nounFor(streakDays, 'day')} locked in a row` },
        ]}
      />
      <Card style={styles.month}>
        <View style={styles.monthTop}>
          <T v="h3">{monthName(new Date(month.year, month.month - 1))}</T>
          <T v="cap" muted={!picked} num>
            {picked ? dayFigure(picked) : 'darker = more locked'}
          </T>
        </View>
        <HeatMap {...month} picked={picked} onPick={pick} />
      </Card>
      <Group>
        <Row
          icon="trophy"
          label="Longest lock"
          value={
            longestMinutes > 0 ? durationLabel(longestMinutes) : sessions > 0 ? 'Under a minute' : 'None yet'
          }
        />
        {hasBlock && <Row icon="verav" label="Ended on the Block" value={`${verified} of ${sessions}`} />}
        <Row
          icon="warn"
          label="Emergency unlocks"
          value={`${stats.emergencyUsed} of ${stats.emergencyTotal} used`}
        />
      </Group>
      <LinkBtn icon="share" label="Share" onPress={shareMonth} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, marginTop: 8 },
  blocks: { gap: 14 },
  month: { gap: 12 },
  monthTop: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
});
