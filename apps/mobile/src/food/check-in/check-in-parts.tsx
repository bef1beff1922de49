/*
 * Supplies the pieces that the check-in's page and its sheet share, so both show the same figures
 * and offer the same answers. The pieces keep no state: the figures come from the check-in passed
 * in, and a choice goes back to the owner, which sends it and returns its progress as `busy`.
 */
import { type FuelCheckin, fmt } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { useMassUnit } from '@/store/units';
import { Btn, Card, HAIRLINE, light, T } from '@/ui';
import { RoziDeri } from '@/ui/brand/rozi-deri';

import { breakdownRows, isMove } from './check-in-texts';

/**
 * The corner radius is 0.3 of the size, 10.8 at the default 36, so the shape stays the same as the
 * tile grows. It is decoration and hidden from screen readers.
 */
export const CoachTile = ({ size = 36 }: { size?: number }) => (
  <View aria-hidden style={[styles.tile, { width: size, height: size, borderRadius: 0.3 * size }]}>
    <RoziDeri size={size} />
  </View>
);

/** How the new target comes about, step by step. */
export function CheckinBreakdown({ checkin }: { checkin: FuelCheckin }) {
  // The unit goes into the wording of the rows. Their labels serve as keys, so no two rows may
  // share one; the target is drawn after them, without a line below.
  const unit = useMassUnit();
  return (
    <Card padded={false} style={styles.steps}>
      {breakdownRows(checkin, unit).map(({ label, sub, value }) => (
        <View key={label} style={[styles.step, styles.line]}>
          <View style={styles.texts}>
            <T v="sub">{label}</T>
            <T v="cap" muted>
              {sub}
            </T>
          </View>
          <T num>{value}</T>
        </View>
      ))}
      <View style={styles.step}>
        <T v="sub" style={styles.bold}>
          New target
        </T>
        <T num style={styles.bold}>
          {fmt(checkin.toKcal)}
        </T>
      </View>
    </Card>
  );
}

/**
 * From 200 to 230 reads "200 → 230 g", while equal ends read as a plain "200 g".
 */
const change = ({ from, to }: FuelCheckin['carbs']) => (from === to ? `${to} g` : `${from} → ${to} g`);

/**
 * Protein is a single figure in the check-in, whereas carbs and fat have two ends and can show a
 * change.
 */
export const MacroTargets = ({ checkin }: { checkin: FuelCheckin }) => (
  <View style={styles.macros}>
    {[
      ['Protein', `${checkin.proteinG} g`],
      ['Carbs', change(checkin.carbs)],
      ['Fat', change(checkin.fat)],
    ].map(([name, value]) => (
      <View key={name} style={styles.macro}>
        <T v="cap" muted>
          {name}
        </T>
        <T num numberOfLines={1} style={styles.grams}>
          {value}
        </T>
      </View>
    ))}
  </View>
);

type AnswerButtonsProps = {
  checkin: FuelCheckin;
  busy?: 'approve' | 'keep';
  onAnswer: (answer: 'approve' | 'keep') => void;
};

/**
 * `busy` puts the spinner on the chosen button but disables both, so a second answer can't be
 * pressed meanwhile. Without a move Keep has the row to itself; with one, Approve takes 1.3 of 2.3
 * parts, about 57% of the width beside the gap.
 */
export const AnswerButtons = ({ checkin, busy, onAnswer }: AnswerButtonsProps) => (
  <View style={styles.answers}>
    <View style={styles.keep}>
      <Btn
        kind="secondary"
        label={`Keep ${fmt(checkin.fromKcal)}`}
        loading={busy === 'keep'}
        disabled={!!busy}
        onPress={() => onAnswer('keep')}
      />
    </View>
    {isMove(checkin) && (
      <View style={styles.approve}>
        <Btn
          label={`Approve ${fmt(checkin.toKcal)}`}
          loading={busy === 'approve'}
          disabled={!!busy}
          onPress={() => onAnswer('approve')}
        />
      </View>
    )}
  </View>
);

/**
 * `macro` starts from the width of its content and then shares what is left, so a tile with a
 * change gets more room than one with a single figure.
 */
const styles = StyleSheet.create({
  tile: { overflow: 'hidden', backgroundColor: light.accent },
  steps: { paddingHorizontal: 16 },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 10,
  },
  line: { borderBottomWidth: HAIRLINE, borderBottomColor: light.hairline },
  texts: { flex: 1, minWidth: 0 },
  bold: { fontWeight: '700' },
  macros: { flexDirection: 'row', gap: 10 },
  macro: {
    flexGrow: 1,
    flexBasis: 'auto',
    paddingVertical: 12,
    paddingHorizontal: 10,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  grams: { fontSize: 14, lineHeight: 20, fontWeight: '700' },
  answers: { flexDirection: 'row', gap: 10 },
  keep: { flex: 1 },
  approve: { flex: 1.3 },
});
