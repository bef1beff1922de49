/*
 * Turns a plan and a maximum heart rate into tiles, then draws them side by side as cards.
 * zoneTiles asks phaseZone for each band and drops phases that have none, so ZoneTiles draws its
 * list without any checks. A plan without intervals gives at most one steady tile, one with
 * intervals at most a hard and an easy one.
 */
import { type CardioPlan, phaseLength } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Card, T } from '@/ui';

import { PHASE_COLOR } from './phase-look';
import { type HeartZone, type PhaseKind, pctLabel, phaseZone } from './zones';

type Tile = { kind: PhaseKind; label: string; zone: HeartZone };

/** The heart rates that a plan asks for, its way in and out aside. */
export function zoneTiles(plan: CardioPlan, max: number): Tile[] {
  const { intervals, minutes = 0 } = plan;
  const tile = (kind: PhaseKind, label: string): Tile[] => {
    const zone = phaseZone(plan, kind, max);
    return zone ? [{ kind, label, zone }] : [];
  };
  if (!intervals) return tile('steady', `Steady · ${minutes} min`);
  // A rest of 0 seconds is dropped here, since phaseZone looks only at the length of the hard part
  // and would still give it a band.
  return [
    ...tile('work', `Hard · ${phaseLength(intervals.workSec)}`),
    ...(intervals.restSec > 0 ? tile('rest', `Easy · ${phaseLength(intervals.restSec)}`) : []),
  ];
}

/**
 * The kind is the React key, so it may appear only once among the tiles.
 */
export const ZoneTiles = ({ tiles }: { tiles: readonly Tile[] }) => (
  <View style={styles.row}>
    {tiles.map(({ kind, label, zone }) => (
      <Card key={kind} style={styles.tile}>
        <View style={styles.label}>
          <View style={[styles.dot, { backgroundColor: PHASE_COLOR[kind] }]} />
          <T v="cap" muted num>
            {label}
          </T>
        </View>
        <T v="h2" num style={styles.band}>
          {`${zone.lo}–${zone.hi}`}
          <T v="cap" muted style={styles.unit}>
            {' bpm'}
          </T>
        </T>
        <T v="cap" muted num>
          {pctLabel(zone)}
        </T>
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  tile: { flex: 1, minWidth: 0, gap: 2 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  band: { fontWeight: '700' },
  unit: { fontWeight: '400' },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
