/*
 * Turns the daily phone hours into waking years over the next ten and into a share of a day's bar.
 * Both come from the one stored answer, or from its default if there is none. The title has the
 * final figure from the start, while the card counts up to it. Nothing is stored here: the button
 * only goes on.
 */
import { v2PhoneYears } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Btn, Card, light, T } from '@/ui';
import { Caption, Rise, Step, useCountUp } from '@/ui/onboarding-kit';

import { DEFAULTS, hoursText } from '../measures';
import { useStep } from '../use-step';

/**
 * The hours that the full bar stands for. The card's last line spells out the same 16 in its text,
 * so the two have to change together.
 */
const WAKING_HOURS = 16;
/** Room for the word in it. */
const LEAST_PERCENT = 14;

/** What the hours on the phone add up to. */
export function ReflectionStep() {
  const { answers, next, back, progress } = useStep('reflection');
  const { phoneHours = DEFAULTS.phoneHours } = answers;
  const years = v2PhoneYears(phoneHours);
  const counted = useCountUp(years);
  // The inner limit stops the bar at its full width, the outer one keeps the word readable. 4 h
  // gives 25 percent, 2 h would give 12.5 and is raised to 14, and 20 h stays at 100.
  const percent = Math.max(LEAST_PERCENT, 100 * Math.min(1, phoneHours / WAKING_HOURS));
  return (
    <Step
      progress={progress}
      onBack={back}
      title={`That's ${years.toFixed(1)} waking years\nin the next ten.`}
      footer={<Btn label="I want them back" onPress={() => next()} />}
    >
      <Rise delay={160}>
        <Card level={2} style={styles.card}>
          <View style={styles.head}>
            <T v="h1" num>
              {counted} years
            </T>
            <T v="cap" muted>
              awake, on the phone
            </T>
          </View>
          <View style={styles.bar}>
            <View style={[styles.phone, { width: `${percent}%` }]}>
              <T v="cap" numberOfLines={1} style={styles.phoneText}>
                phone
              </T>
            </View>
            <T v="cap" muted center style={styles.rest}>
              the rest of your life
            </T>
          </View>
          <T v="cap" muted>
            {hoursText(phoneHours)} h a day × 10 years, 16 waking hours a day.
          </T>
        </Card>
      </Rise>
      <Caption>Nobody picks this. It just adds up.</Caption>
    </Step>
  );
}

/**
 * The phone part gets its width from the percentage and the rest takes what remains through flex.
 * The bar hides its overflow, so the square inner parts follow its round corners.
 */
const styles = StyleSheet.create({
  card: { gap: 14 },
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 8 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 40,
    borderRadius: 12,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: light.sunken,
  },
  phone: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accent,
  },
  phoneText: { fontWeight: '700', color: light.onAccent },
  rest: { flex: 1, paddingHorizontal: 6, paddingVertical: 4 },
});
