/*
 * Shows the day's energy and protein above the controls that they follow from: goal, pace and
 * activity. The card keeps no state of its own. Each control passes its change to set, and the new
 * figures arrive as a new plan from the parent. The pace is left out when maintaining, which has
 * no rate to choose.
 */
import {
  type ActivityLevel,
  type BodyGoal,
  fmt,
  fmtGoalRate,
  V2_PACE_RECOMMENDED_INDEX,
  V2_PACE_STOPS,
  type V2Answers,
  type V2Plan,
  v2IsLeastKcal,
} from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Card, Pill, Said, Seg, type SegItem, Slider, T } from '@/ui';

import { changeBodyGoal, goalWeight } from '../measures';

const BODY_GOALS: SegItem<BodyGoal>[] = [
  { value: 'lose', label: 'Lose fat' },
  { value: 'maintain', label: 'Maintain' },
  { value: 'gain', label: 'Gain muscle' },
];

/**
 * The caption of the chosen level is looked up by its value and shown below the control.
 */
const ACTIVITY: (SegItem<ActivityLevel> & { caption: string })[] = [
  { value: 'desk', label: 'Desk', caption: 'Sitting most of the day' },
  { value: 'some', label: 'Some', caption: 'Errands, standing, light walking' },
  { value: 'allday', label: 'On feet', caption: 'On your feet all day: retail, nursing, teaching' },
  { value: 'physical', label: 'Physical', caption: 'Trades, construction, delivery' },
];

/**
 * The positions are indices into the pace stops and not pounds. Fast stands at 4, which is the
 * slider's end as long as a goal has five stops.
 */
const PACE_LABELS = [
  { at: 0, text: 'Slow' },
  { at: V2_PACE_RECOMMENDED_INDEX, text: 'Recommended' },
  { at: 4, text: 'Fast' },
];

export interface TargetsCardProps {
  answers: V2Answers;
  plan: V2Plan;
  /**
   * Has to merge what it gets into the stored answers: the activity and the pace hand over only
   * their own key.
   */
  set: (answers: V2Answers) => void;
}

/** The day's energy and protein, and what they follow from. */
export function TargetsCard({ answers, plan, set }: TargetsCardProps) {
  const { bodyGoal = 'maintain', activityLevel = 'some' } = answers;
  const chooseGoal = (goal: BodyGoal) => {
    // Tapping the goal that is already on must not work out its goal weight again.
    if (goal === bodyGoal) return;
    // The new goal is merged in first, because the goal weight is worked out from the answers as
    // they will be. A weight that suits losing would be wrong for gaining. Maintaining skips that
    // step.
    const changed = { ...answers, ...changeBodyGoal(answers, goal) };
    set(goal === 'maintain' ? changed : { ...changed, goalWeightLb: goalWeight(changed) });
  };
  return (
    <Card level={2} style={styles.card}>
      <Said text={`${fmt(plan.kcal)} kcal a day, ${plan.proteinG} g protein`} />
      <View style={styles.figures}>
        <View>
          <T v="h1" num>
            {fmt(plan.kcal)}
          </T>
          <T v="cap" muted>
            kcal a day
          </T>
        </View>
        <View style={styles.protein}>
          <T v="h1" num>
            {plan.proteinG} g
          </T>
          <T v="cap" muted>
            protein
          </T>
        </View>
      </View>
      <Seg items={BODY_GOALS} value={bodyGoal} onChange={chooseGoal} />
      {bodyGoal !== 'maintain' && <Pace answers={answers} plan={plan} bodyGoal={bodyGoal} set={set} />}
      <View style={styles.part}>
        <T v="cap" muted>
          Outside the gym
        </T>
        <Seg
          aria-label="Outside the gym"
          items={ACTIVITY}
          value={activityLevel}
          onChange={(level) => set({ activityLevel: level })}
        />
        <T v="cap" muted>
          {ACTIVITY.find(({ value }) => value === activityLevel)?.caption}
        </T>
      </View>
    </Card>
  );
}

/**
 * The stops run from slow to fast, so comparing places is enough. The pill's warning colour is
 * decided apart from this and begins at index 4.
 */
const paceLabel = (index: number) =>
  index === V2_PACE_RECOMMENDED_INDEX
    ? 'Recommended'
    : index < V2_PACE_RECOMMENDED_INDEX
      ? 'Slower'
      : 'Faster';

/**
 * Without maintain, the goal can serve directly as the key to its list of stops.
 */
type PaceProps = TargetsCardProps & { bodyGoal: 'lose' | 'gain' };

function Pace({ answers, plan, bodyGoal, set }: PaceProps) {
  const { weightUnit = 'lb', paceLbPerWeek = -1 } = answers;
  const stops: readonly number[] = V2_PACE_STOPS[bodyGoal];
  // A pace that is not among this goal's stops gives -1, and the slider then stands at the
  // recommended one. That is only shown: the stored pace changes when the slider is moved.
  const chosen = stops.indexOf(paceLbPerWeek);
  const index = chosen < 0 ? V2_PACE_RECOMMENDED_INDEX : chosen;
  const pace = fmtGoalRate(stops[index] ?? 0, weightUnit);
  // At the least energy a faster pace cannot lower the figure any more, so the text explains that
  // in place of the usual advice. It is used for losing only.
  const losing = v2IsLeastKcal(answers, plan)
    ? `${fmt(plan.kcal)} kcal is the least Brovik plans, whatever the pace.`
    : 'Faster means hungrier. Slower sticks.';
  // Both the heading and the slider's spoken value, so a screen reader says the pace and not the
  // number of the stop.
  const rate = `${bodyGoal === 'lose' ? 'Lose' : 'Gain'} ${pace} ${weightUnit} a week`;
  return (
    <View style={styles.part}>
      <View style={styles.pace}>
        <T v="h3" num style={styles.grow}>
          {rate}
        </T>
        <Pill kind={index > 3 ? 'warn' : 'accent'} label={paceLabel(index)} />
      </View>
      <Slider
        aria-label="Pace"
        aria-valuetext={rate}
        value={index}
        min={0}
        max={stops.length - 1}
        notches={stops.length - 1}
        labels={PACE_LABELS}
        onChange={(stop) => set({ paceLbPerWeek: stops[stop] })}
      />
      <T v="cap" muted>
        {bodyGoal === 'lose' ? losing : 'Faster means more fat with the muscle. Slower is leaner.'}
      </T>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  figures: { flexDirection: 'row', justifyContent: 'space-between' },
  protein: { alignItems: 'flex-end' },
  part: { gap: 8 },
  pace: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
});
