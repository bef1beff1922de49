/*
 * A sheet that picks a rest with steps or presets and saves it for one lift or for the whole
 * program day. The choice lives in local state until Save, so closing the sheet any other way
 * drops it. Saving goes through `rest-times`, whose store also closes the sheet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { fmtClock, type LiveExercise } from '@/gym/session';
import { Btn, Chip, Chips, haptic, light, Press, Seg, T } from '@/ui';
import { enter } from '@/ui/entrance';
import { MovingView } from '@/ui/moving';

import { DimmedOverlay } from './dimmed-overlay';
import { clampRest, REST_STEP, saveDayRestTime, saveRestTime, useRestSheet } from './rest-times';

/**
 * In seconds. All are multiples of `REST_STEP` within the limits of `clampRest`, so the steps can
 * reach them too and light up their chips.
 */
const PRESETS = [60, 90, 120, 180];
const MODES = [
  { value: 'lift', label: 'This lift' },
  { value: 'day', label: 'Whole day' },
] as const;

export interface RestSheetProps {
  /**
   * The exercise's place in the live session, which `saveRestTime` takes.
   */
  ei: number;
  exercise: LiveExercise;
  /** The name of the program day that the workout follows. */
  day?: string;
}

/** Sets a rest for good: a lift's, or that of every lift of the day. */
export function RestSheet({ ei, exercise, day }: RestSheetProps) {
  const [seconds, setSeconds] = useState(exercise.restSec);
  const [mode, setMode] = useState<'lift' | 'day'>('lift');
  const { bottom } = useSafeAreaInsets();
  // Read once without subscribing, since `close` stays the same function and the sheet needs
  // nothing else from the store.
  const { close } = useRestSheet.getState();
  // Without a `day` there is no switch to show, and the rest is the lift's.
  const wholeDay = !!day && mode === 'day';
  const title = `Rest for ${wholeDay ? day : exercise.name}`;

  // Works from the latest value, so quick presses add up. A rest off the grid lands on it: 97 and
  // 15 more make 112, which becomes 105. At 15 or 600 a further step changes nothing.
  const step = (by: number) => setSeconds((now) => clampRest(now + by));
  // The day's rest needs no place, because `saveDayRestTime` goes through every exercise of the
  // session.
  const save = () => {
    haptic.success();
    if (wholeDay) saveDayRestTime(seconds);
    else saveRestTime(ei, seconds);
    close();
  };
  return (
    <DimmedOverlay label={title} onClose={close}>
      <MovingView style={[styles.sheet, { paddingBottom: bottom + 16 }]}>
        <View style={styles.grabber} />
        <View style={styles.words}>
          <T v="h2" center role="heading">
            {title}
          </T>
          <T v="sub" muted center>
            {wholeDay
              ? `Saves for every lift on ${day} days.`
              : `Saves for every ${exercise.name} from now on.`}
          </T>
        </View>
        {day && <Seg items={MODES} value={mode} onChange={setMode} />}
        <View style={styles.stepper}>
          <StepButton label={`−${REST_STEP}`} name="15 seconds less" onPress={() => step(-REST_STEP)} />
          <T num center aria-live="polite" style={styles.value}>
            {fmtClock(seconds)}
          </T>
          <StepButton label={`+${REST_STEP}`} name="15 seconds more" onPress={() => step(REST_STEP)} />
        </View>
        <Chips center>
          {PRESETS.map((preset) => (
            <Chip
              key={preset}
              label={fmtClock(preset)}
              on={seconds === preset}
              onPress={() => setSeconds(preset)}
            />
          ))}
        </Chips>
        <Btn label="Save" onPress={save} />
      </MovingView>
    </DimmedOverlay>
  );
}

/**
 * `name` is read out in place of `label`, which is only a sign and a number. The names spell out
 * 15, so they have to change together with `REST_STEP`.
 */
const StepButton = ({ label, name, onPress }: { label: string; name: string; onPress: () => void }) => (
  <Press
    feedback="tick"
    onPress={onPress}
    aria-label={name}
    style={styles.step}
    hoveredStyle={styles.stepHovered}
    pressedStyle={styles.stepPressed}
  >
    <T num style={styles.stepLabel}>
      {label}
    </T>
  </Press>
);

/**
 * The automatic margin above the sheet pushes it to the bottom, and on a wide screen it stays
 * centred at 480.
 */
const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxWidth: 480,
    marginTop: 'auto',
    alignSelf: 'center',
    gap: 20,
    paddingHorizontal: 20,
    paddingTop: 10,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    borderCurve: 'continuous',
    backgroundColor: light.bg,
    boxShadow: light.l3,
    ...enter({ transform: [{ translateY: '100%' }] }),
  },
  grabber: { alignSelf: 'center', width: 36, height: 5, borderRadius: 3, backgroundColor: light.text3 },
  words: { gap: 4 },
  stepper: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 20 },
  value: { minWidth: 130, fontSize: 44, lineHeight: 54, fontWeight: '600' },
  step: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  stepHovered: { boxShadow: light.l2 },
  stepPressed: { transform: [{ scale: 0.95 }] },
  stepLabel: { fontWeight: '600', color: light.accent },
});
