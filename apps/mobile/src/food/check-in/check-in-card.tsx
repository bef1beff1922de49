/*
 * Draws the coach's check-in from the fuel store's `checkin` and the chosen card mode. While days
 * are still being gathered it shows progress towards what is needed. Once there is a proposal it
 * shows the new target, which the full card can answer in place, whereas the one-line strip leads
 * to the detail page. Both shapes carry the mode button, so either can be resized or turned off,
 * and nothing shows before the check-in and the mode are known.
 */
import { CHECKIN_NEEDS, CHECKIN_WINDOW_DAYS, type FuelCheckin, fmt } from '@brovik/shared';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useFeatures } from '@/store/settings';
import { BrovikIcon, Card, light, PeakMark, Press, T } from '@/ui';

import { useCoachCard } from '../fuel/coach-card';
import { useFuel } from '../fuel/fuel-store';
import { useCheckinAnswer } from './answer';
import { CardModeButton } from './card-mode';
import { dateRange, firstText, isMove, moveText } from './check-in-texts';

const openDetail = () => router.push('/fuel/checkin-detail');

/** The coach's weekly check-in on the day's screen: what it still needs, or what it proposes. */
export function CheckinCard() {
  // Selects one field, so other changes in the fuel store don't render the card again.
  const answer = useFuel((fuel) => fuel.checkin);
  const { card, loaded } = useCoachCard();
  const { features } = useFeatures();
  // Without weigh-ins there is nothing that the coach could read.
  if (answer?.state === 'building' && !features.weight) return null;
  // Past this line an answer is known and the card isn't off, so one flag is enough to choose
  // between the two shapes.
  if (!answer || answer.state === 'none' || !loaded || card === 'off') return null;
  const isFull = card === 'full';

  if (answer.state === 'building') {
    const first = firstText(answer);
    // Capped at the need, so surplus days neither read as more than was asked nor push a bar past
    // its end: were the need 4, 6 weigh-ins would show as "4 of 4". `firstText` gets the uncapped
    // answer.
    const [weighIns, foodDays] = [
      Math.min(answer.weighIns, CHECKIN_NEEDS.weighIns),
      Math.min(answer.foodDays, CHECKIN_NEEDS.foodDays),
    ];
    if (isFull) return <Building first={first} weighIns={weighIns} foodDays={foodDays} />;
    const sub = `Food ${foodDays} of ${CHECKIN_NEEDS.foodDays} days · weigh-ins ${weighIns} of ${CHECKIN_NEEDS.weighIns}`;
    // Has no `onPress`, as there is no proposal yet for the detail page to show.
    return <Strip title={first} sub={sub} />;
  }
  const { checkin } = answer;
  // From 2,300 to 2,150 this reads "Eat 150 less a day: 2,150 kcal".
  const title = `${moveText(checkin)}: ${fmt(checkin.toKcal)} kcal`;
  return isFull ? (
    <Open title={title} checkin={checkin} />
  ) : (
    <Strip title={title} sub={`Weekly check-in · ${dateRange(checkin)}`} onPress={openDetail} />
  );
}

type BuildingProps = { first: string; weighIns: number; foodDays: number };

/**
 * Stands for full mode alone, so its button is told `full` and offers the one-line form. The
 * counts must arrive capped, as they go straight on to the bars.
 */
const Building = ({ first, weighIns, foodDays }: BuildingProps) => (
  <Card style={styles.card}>
    <View style={styles.top}>
      <View style={styles.heading}>
        <T v="cap" muted>
          {first}
        </T>
        <T v="h3">{`Your coach needs ${CHECKIN_NEEDS.foodDays} of ${CHECKIN_WINDOW_DAYS} days to read your trend`}</T>
      </View>
      <CardModeButton mode="full" />
    </View>
    <Need label="Morning weigh-ins" have={weighIns} need={CHECKIN_NEEDS.weighIns} />
    <Need label="Days with food logged" have={foodDays} need={CHECKIN_NEEDS.foodDays} />
  </Card>
);

/**
 * The width is the plain quotient, 3 of 12 giving 25%, so `need` must be above zero and `have` no
 * higher than `need`. The mark lies outside the track, whose hidden overflow would clip whatever
 * reaches beyond its height.
 */
const Need = ({ label, have, need }: { label: string; have: number; need: number }) => (
  <View style={styles.need}>
    <View style={styles.needTexts}>
      <T v="sub">{label}</T>
      <T v="cap" muted num>
        {`${have} of ${need}`}
      </T>
    </View>
    <View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${(have / need) * 100}%` }]} />
      </View>
      <PeakMark at={1} barHeight={4} />
    </View>
  </View>
);

/**
 * The heading and the mode button are siblings, so pressing the button doesn't open the detail
 * page as well. One `busy` disables both answers while either is under way. Approve is left out
 * when the target doesn't move, since there is then nothing to approve.
 */
function Open({ title, checkin }: { title: string; checkin: FuelCheckin }) {
  const { busy, answer } = useCheckinAnswer();
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Press
          onPress={openDetail}
          style={styles.headingButton}
          hoveredStyle={styles.dimmed}
          pressedStyle={styles.dimmed}
        >
          <View style={styles.heading}>
            <T v="cap" muted>
              Weekly check-in
            </T>
            <T v="h3" num>
              {title}
            </T>
          </View>
          <BrovikIcon name="chev" size={16} color={light.text3} />
        </Press>
        <CardModeButton mode="full" />
      </View>
      <View style={styles.answers}>
        <Answer
          label={`Keep ${fmt(checkin.fromKcal)}`}
          disabled={!!busy}
          onPress={() => answer(checkin, 'keep')}
        />
        {isMove(checkin) && (
          <Answer primary label="Approve" disabled={!!busy} onPress={() => answer(checkin, 'approve')} />
        )}
      </View>
    </Card>
  );
}

type AnswerProps = { label: string; primary?: boolean; disabled: boolean; onPress: () => void };

/**
 * Later styles win: `primary` replaces the grey of the base, and `disabled` fades whichever colour
 * is there.
 */
const Answer = ({ label, primary, disabled, onPress }: AnswerProps) => (
  <Press
    onPress={onPress}
    disabled={disabled}
    style={[styles.answer, primary && styles.primary, disabled && styles.dimmed]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <T v="sub" num style={[styles.answerText, primary && styles.primaryText]}>
      {label}
    </T>
  </Press>
);

type StripProps = { title: string; sub: string; onPress?: () => void };

/**
 * Builds the texts once and wraps them in a press area only when there is an `onPress`. Without
 * one the chevron goes too, so a line that leads nowhere doesn't look as if it could be pressed.
 */
const Strip = ({ title, sub, onPress }: StripProps) => {
  const texts = (
    <>
      <View style={styles.heading}>
        <T v="sub" num numberOfLines={1} style={styles.stripTitle}>
          {title}
        </T>
        <T v="cap" muted num numberOfLines={1}>
          {sub}
        </T>
      </View>
      {onPress && <BrovikIcon name="chev" size={16} color={light.text3} />}
    </>
  );
  return (
    <Card style={styles.strip}>
      {onPress ? (
        <Press
          onPress={onPress}
          style={styles.headingButton}
          hoveredStyle={styles.dimmed}
          pressedStyle={styles.dimmed}
        >
          {texts}
        </Press>
      ) : (
        <View style={styles.headingButton}>{texts}</View>
      )}
      <CardModeButton mode="small" />
    </Card>
  );
};

/**
 * `minWidth: 0` lets the texts shrink and be cut short in a row; without it a long title could
 * push the mode button out on the web.
 */
const styles = StyleSheet.create({
  card: { gap: 14 },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  headingButton: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 8 },
  heading: { flex: 1, minWidth: 0 },
  need: { gap: 8 },
  needTexts: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: light.track },
  fill: { height: 4, borderRadius: 2, backgroundColor: light.accent },
  answers: { flexDirection: 'row', gap: 10 },
  answer: {
    flex: 1,
    height: 38,
    borderRadius: 11,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.track,
  },
  primary: { backgroundColor: light.accent },
  answerText: { fontWeight: '600' },
  primaryText: { color: light.onAccent },
  dimmed: { opacity: 0.5 },
  hovered: { opacity: 0.9 },
  pressed: { transform: [{ scale: 0.97 }] },
  strip: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 10 },
  stripTitle: { fontWeight: '600' },
});
