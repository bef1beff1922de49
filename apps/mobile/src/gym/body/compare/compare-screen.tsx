/*
 * Compares two check-ins by pose photo, overall score, weight and muscle. `CompareScreen` settles
 * on one pair and hands the same two scans to the parts below it, so a choice made in `Sides`
 * changes them together. The scans and weights come from the shared store, and the screen asks for
 * them itself, so it also works when it is the first one opened. Which pair, which pose and which
 * picker is open are local state and are gone once the screen closes.
 */
import { type BodyScan, GYM_MUSCLE_LABEL, POSE_LABEL, type ScanPose } from '@brovik/shared';
import { Redirect, useLocalSearchParams } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { shortDate } from '@/gym/session';
import { bodyIn, fmtBody } from '@/store/mass';
import { useMassUnit } from '@/store/units';
import { BrovikIcon, Card, Chip, Chips, HAIRLINE, light, Page, Pill, Press, Seg, Skeleton, T } from '@/ui';

import { DeltaPill } from '../delta-pill';
import { useScans } from '../scan-store';
import { weightOn } from '../scan-weights';
import { ScansFailed } from '../scans-failed';
import { signed } from '../scores';
import { useKeptPhotos } from '../use-kept-photos';
import { muscleChanges, posesToCompare, unseenMuscles } from './comparison';
import { PosePair } from './pose-pair';

/**
 * The same two names serve as route params, as keys of the chosen pair and as the picker that is
 * open, so they have to change together.
 */
type Side = 'from' | 'to';
interface Both {
  earlier: BodyScan;
  later: BodyScan;
}

/** Two check-ins side by side. */
export function CompareScreen() {
  const params = useLocalSearchParams<Partial<Record<Side, string>>>();
  const { scans, loaded, error, refresh, refreshWeights } = useScans();
  // The route only gives the starting pair. Later choices stay in this state and leave the route
  // as it is.
  const [sides, setSides] = useState({ from: params.from, to: params.to });
  const isEmpty = scans.length === 0;
  // Depends on emptiness and not on the list itself, so scans that arrive don't set off another
  // request.
  useEffect(() => {
    if (isEmpty) void refresh();
  }, [isEmpty, refresh]);
  useEffect(() => {
    void refreshWeights();
  }, [refreshWeights]);
  const kept = useKeptPhotos(scans);
  const [pose, setPose] = useState<ScanPose>('front');

  // A missing id, or one that is not in the list, falls back to an end of it. The newest comes
  // first, so scans of May, April and March start as March against May. With a single scan both
  // sides are that scan. The pair isn't sorted: whatever is chosen as `from` counts as the earlier
  // one in the differences below.
  const earlier = scans.find(({ id }) => id === sides.from) ?? scans.at(-1);
  const later = scans.find(({ id }) => id === sides.to) ?? scans[0];
  // The order of these exits matters. A failure with nothing to show is answered before the
  // redirect, or it could pass for a history without scans. With scans at hand an error is passed
  // over and they are compared as they are.
  if (error && isEmpty) return <ScansFailed title="Compare" />;
  if (loaded && isEmpty) return <Redirect href="/gym/scan" />;
  if (!earlier || !later)
    return (
      <Page title="Compare">
        <Skeleton height={44} />
        <Skeleton height={292} />
      </Page>
    );
  const both = { earlier, later };
  const poses = posesToCompare(earlier, later);
  // The chosen pose stays in state even if the new pair lacks it. Front stands in until a pair has
  // that pose again, for example after a change from April to March and back.
  const shown = poses.includes(pose) ? pose : 'front';
  return (
    <Page title="Compare" gap={12}>
      <Sides {...both} onChange={(side, id) => setSides((before) => ({ ...before, [side]: id }))} />
      {poses.length > 2 ? (
        <Chips scroll>
          {poses.map((each) => (
            <Chip key={each} label={POSE_LABEL[each]} on={each === shown} onPress={() => setPose(each)} />
          ))}
        </Chips>
      ) : (
        <Seg
          items={[
            { value: 'front', label: 'Front' },
            { value: 'back', label: 'Back' },
          ]}
          value={shown}
          onChange={setPose}
        />
      )}
      <PosePair {...both} kept={kept} pose={shown} />
      <Summary {...both} />
      <MuscleChanges {...both} />
    </Page>
  );
}

/** Which two are compared; either may be any of them. */
function Sides({ earlier, later, onChange }: Both & { onChange: (side: Side, id: string) => void }) {
  const scans = useScans((state) => state.scans);
  // One value for both pickers, so opening one closes the other.
  const [open, setOpen] = useState<Side>();
  const button = (side: Side, scan: BodyScan) => {
    const isOpen = open === side;
    return (
      <Press
        aria-label={`${side === 'from' ? 'Earlier scan' : 'Later scan'}, ${shortDate(scan.date)}`}
        aria-expanded={isOpen}
        feedback="tick"
        onPress={() => setOpen(isOpen ? undefined : side)}
        style={styles.side}
        pressedStyle={styles.pressed}
      >
        <T style={styles.strong}>{shortDate(scan.date)}</T>
        <View style={{ transform: [{ rotate: isOpen ? '-90deg' : '90deg' }] }}>
          <BrovikIcon name="chev" size={14} color={light.text2} />
        </View>
      </Press>
    );
  };
  // With no picker open this is `later`, but it goes unused then, as the chips are drawn only for
  // an open side.
  const chosen = open === 'from' ? earlier : later;
  return (
    <>
      <View style={styles.sides}>
        {button('from', earlier)}
        <T muted>→</T>
        {button('to', later)}
      </View>
      {open && (
        <Chips scroll>
          {scans.map(({ id, date }) => (
            <Chip
              key={id}
              label={shortDate(date)}
              on={id === chosen.id}
              onPress={() => {
                // The new id goes to the parent's state under the side that was open, and then the
                // picker closes; the other side keeps its scan.
                onChange(open, id);
                setOpen(undefined);
              }}
            />
          ))}
        </Chips>
      )}
    </>
  );
}

function Summary({ earlier, later }: Both) {
  const weights = useScans((state) => state.weights);
  const unit = useMassUnit();
  // Each weight is looked up by the day of its check-in and may be undefined. If either is, the
  // whole half shows a dash, as a difference needs both. The difference is taken between the two
  // values in the user's unit, while the score pill gets the unrounded difference: 61.4 and 64.4
  // read as 61 → 64 and pass on 3.
  const [from, to] = [earlier, later].map(({ date }) => weightOn(weights, date));
  return (
    <Card level={2} style={styles.summary}>
      <Half
        caption="Overall"
        value={`${Math.round(earlier.overall)} → ${Math.round(later.overall)}`}
        pill={<DeltaPill delta={later.overall - earlier.overall} />}
      />
      {from === undefined || to === undefined ? (
        <Half caption="Weight" />
      ) : (
        <Half
          caption="Weight"
          value={`${fmtBody(from, unit)} → ${fmtBody(to, unit)}`}
          pill={<Pill kind="muted" label={signed(bodyIn(to, unit) - bodyIn(from, unit), 1)} />}
        />
      )}
    </Card>
  );
}

/**
 * Without a value it keeps its place in the card with a muted dash, so the other half doesn't
 * widen.
 */
const Half = ({ caption, value, pill }: { caption: string; value?: string; pill?: ReactNode }) => (
  <View style={styles.half}>
    <T v="cap" muted>
      {caption}
    </T>
    <T v="h3" num muted={!value}>
      {value ?? '—'}
    </T>
    {pill}
  </View>
);

/**
 * The two lists complete each other: a target muscle that both scans saw has a row with scores,
 * and any other has a faded row that says whether one scan or neither saw it. No muscle is in both
 * lists, so the keys stay unique among the rows.
 */
const MuscleChanges = ({ earlier, later }: Both) => (
  <Card>
    <View style={styles.head}>
      <T v="h3" style={styles.fill}>
        By muscle
      </T>
      <T v="cap" muted>
        biggest gain first
      </T>
    </View>
    {muscleChanges(earlier, later).map(({ muscle, from, to }) => (
      <View key={muscle} style={styles.row}>
        <T v="sub" style={styles.fill}>
          {GYM_MUSCLE_LABEL[muscle]}
        </T>
        <T v="sub" num muted>
          {`${Math.round(from)} →`}
        </T>
        <T v="sub" num style={styles.score}>
          {Math.round(to)}
        </T>
        <View style={styles.delta}>
          <DeltaPill delta={to - from} />
        </View>
      </View>
    ))}
    {unseenMuscles(earlier, later).map(({ muscle, once }) => (
      <View key={muscle} style={[styles.row, styles.unseen]}>
        <T v="sub" style={styles.fill}>
          {GYM_MUSCLE_LABEL[muscle]}
        </T>
        <T v="cap" muted>
          {once ? 'not visible in one of the scans' : 'not visible in either scan'}
        </T>
      </View>
    ))}
  </Card>
);

/**
 * `score` and `delta` have fixed widths so that the numbers line up from row to row, while `fill`
 * gives the name what is left. Its `minWidth` of 0 lets a long name shrink.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  strong: { fontWeight: '600' },
  sides: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  side: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 44,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  pressed: { transform: [{ scale: 0.98 }] },
  summary: { flexDirection: 'row', gap: 16 },
  half: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 10, paddingBottom: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 42,
    borderTopWidth: HAIRLINE,
    borderColor: light.hairline,
  },
  unseen: { opacity: 0.55 },
  score: { width: 26, fontWeight: '700', textAlign: 'right' },
  delta: { width: 44, flexDirection: 'row', justifyContent: 'flex-end' },
});
