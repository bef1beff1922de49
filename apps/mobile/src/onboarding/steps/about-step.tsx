/*
 * Asks for sex, age, height and weight on one page, then hands them to the flow together. What the
 * user changes goes into the answers through `set` at once, and the page draws itself from those
 * answers; age also lives in local state, because one below the least age is held back from them.
 * The answers carry height in inches and weight in pounds whatever unit is on screen, so the
 * rulers convert in both directions. Continue passes on what is shown, untouched defaults
 * included, with a goal weight refitted to it.
 */
import { roundTo, type V2Answers } from '@brovik/shared';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Btn, Card, Check, Ruler, Seg, type SegItem, T } from '@/ui';
import { BodyFigure } from '@/ui/figures';
import { Caption, Rise, Step } from '@/ui/onboarding-kit';

import {
  CM_PER_INCH,
  DEFAULTS,
  fromUnit,
  ftIn,
  heightText,
  onRuler,
  refitGoal,
  shownWeight,
  WEIGHT_RULER,
  type WeightUnit,
} from '../measures';
import { useStep } from '../use-step';

type HeightUnit = NonNullable<V2Answers['heightUnit']>;

/**
 * The age ruler starts at 10, so 10 to 12 can be picked: they disable Continue and change the
 * caption.
 */
const LEAST_AGE = 13;
const SEXES = [
  { sex: 'male', label: 'Male' },
  { sex: 'female', label: 'Female' },
] as const;
const HEIGHT_UNITS: SegItem<HeightUnit>[] = [
  { value: 'ftin', label: 'ft in' },
  { value: 'cm', label: 'cm' },
];
const WEIGHT_UNITS: SegItem<WeightUnit>[] = [
  { value: 'lb', label: 'lb' },
  { value: 'kg', label: 'kg' },
];

export function AboutStep() {
  // `sex` gets no default, unlike the units, so Continue stays disabled until a figure is picked.
  const { answers, set, next, back, progress } = useStep('about');
  const { sex, heightUnit = 'ftin', weightUnit = 'lb' } = answers;
  // The answers are spread last and so win over the defaults. A key that is present but undefined
  // would win too, so an unanswered measure has to be absent.
  const { heightIn, weightLb } = { ...DEFAULTS, ...answers };
  // The stored age counts only as the first value; after that the ruler moves this state.
  const [age, setAge] = useState(answers.age ?? DEFAULTS.age);
  const isTooYoung = age < LEAST_AGE;
  // Sliding from 14 to 12 shows 12 here, while the answers keep 14.
  const tellAge = (years: number) => {
    setAge(years);
    // Back would take it to the plan.
    if (years >= LEAST_AGE) set({ age: years });
  };
  // The goal is refitted from `shown` laid over the answers, because `answers` alone may lack the
  // defaults and the age, sex or weight now on screen.
  const goOn = () => {
    const weight = { weightLb: shownWeight(weightLb, weightUnit), weightUnit };
    const shown = { sex, age, heightIn, heightUnit, ...weight };
    next({ ...shown, goalWeightLb: refitGoal({ ...answers, ...shown }) });
  };
  // The unit switches set only the unit and leave `heightIn` and `weightLb` as they are. A
  // different `key` for each unit mounts a new ruler instead of moving the old one to another
  // range. The ruler for feet stands on whole inches, so a stored 70.9 is drawn at 71 and stays
  // 70.9 until it is moved.
  return (
    <Step
      progress={progress}
      onBack={back}
      title="About you"
      sub="For your calories, heart rate zones and body map. Nothing else."
      gap={18}
      footer={<Btn label="Continue" disabled={!sex || isTooYoung} onPress={goOn} />}
    >
      <Rise delay={140} style={styles.sexes}>
        {SEXES.map((one) => (
          <Card
            key={one.sex}
            selected={sex === one.sex}
            onPress={() => set({ sex: one.sex })}
            style={styles.sex}
          >
            <BodyFigure sex={one.sex} height={64} />
            <T v="h3" style={styles.grow}>
              {one.label}
            </T>
            <Check on={sex === one.sex} />
          </Card>
        ))}
      </Rise>
      <Measure delay={180} name="Age" value={String(age)}>
        <Ruler compact aria-label="Age" value={age} min={10} max={90} onChange={tellAge} />
      </Measure>
      <Measure
        delay={220}
        name="Height"
        value={heightText(heightIn, heightUnit)}
        units={
          <Seg
            aria-label="Height"
            items={HEIGHT_UNITS}
            value={heightUnit}
            onChange={(unit) => set({ heightUnit: unit })}
          />
        }
      >
        {heightUnit === 'cm' ? (
          <Ruler
            key="cm"
            compact
            aria-label="Height"
            value={Math.round(heightIn * CM_PER_INCH)}
            min={120}
            max={240}
            major={10}
            onChange={(cm) => set({ heightIn: roundTo(cm / CM_PER_INCH, 1) })}
          />
        ) : (
          <Ruler
            key="ftin"
            compact
            aria-label="Height"
            value={Math.round(heightIn)}
            min={48}
            max={96}
            major={6}
            format={ftIn}
            onChange={(inches) => set({ heightIn: inches })}
          />
        )}
      </Measure>
      <Measure
        delay={260}
        name="Weight"
        value={`${onRuler(weightLb, weightUnit)} ${weightUnit}`}
        units={
          <Seg
            aria-label="Weight"
            items={WEIGHT_UNITS}
            value={weightUnit}
            onChange={(unit) => set({ weightUnit: unit })}
          />
        }
      >
        <Ruler
          key={weightUnit}
          compact
          aria-label="Weight"
          {...WEIGHT_RULER[weightUnit]}
          value={onRuler(weightLb, weightUnit)}
          onChange={(weight) => set({ weightLb: fromUnit(weight, weightUnit) })}
        />
      </Measure>
      <Caption>
        {isTooYoung
          ? 'Brovik is for 13 and up.'
          : sex
            ? 'Slide each one. A close guess is fine.'
            : 'Pick a figure: it sets the drawing and the calorie formula.'}
      </Caption>
    </Step>
  );
}

/**
 * `value` is text ready to be shown; without `units`, as for the age, the head has no switch.
 */
type MeasureProps = { delay: number; name: string; value: string; units?: ReactNode; children: ReactNode };

const Measure = ({ delay, name, value, units, children }: MeasureProps) => (
  <Rise delay={delay} style={styles.measure}>
    <View style={styles.head}>
      <T v="h3">{name}</T>
      <T v="h2" num style={styles.grow}>
        {value}
      </T>
      {units && <View style={styles.units}>{units}</View>}
    </View>
    {children}
  </Rise>
);

/**
 * Two cards of 148 and the gap of 12 need a width of 308. Below that the second one wraps, and
 * `flexGrow` lets each fill its row.
 */
const styles = StyleSheet.create({
  sexes: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  // One under the other where the page is too narrow for both.
  sex: {
    flexGrow: 1,
    flexBasis: 148,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: 12,
  },
  grow: { flex: 1 },
  measure: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 32 },
  units: { width: 116 },
});
