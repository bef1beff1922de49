/*
 * Shows a bar and three steps that advance by timers alone while a week is built. The bar and the
 * steps run independently, and neither learns when the build ends, so whoever shows this has to
 * take it away then. The one action offered here is onStop.
 */
import { type MealPrefs, mealStore } from '@brovik/shared';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { BrovikIcon, haptic, LinkBtn, light, T } from '@/ui';
import { RoziDeri } from '@/ui/brand/rozi-deri';
import { useProgress } from '@/ui/use-progress';

import { Glow } from './glow';

/** When the first and the second step are done. */
const DONE_AT_MS = [3000, 6500];
const BAR_MS = 12_000;
/**
 * The bar stops at 92%, so it never looks finished while the wait goes on.
 */
const BAR_END = 0.92;

/** Keeps company while a week is built: a clock of its own, not the build's progress. */
export function Building({ prefs, onStop }: { prefs: MealPrefs; onStop: () => void }) {
  const store = mealStore(prefs.store)?.name;
  // In the order of DONE_AT_MS, which has one time fewer: the last step is never marked done and
  // keeps running.
  const steps = [
    prefs.style === 'prep' ? 'Planning your meals' : "Picking meals you'll like",
    `Pricing everything at ${store}`,
    'Building your grocery list',
  ];
  // With done at 1, step 0 is ticked, step 1 runs and step 2 waits.
  const done = useSteps();
  return (
    <View aria-live="polite" style={styles.column}>
      <T v="q" role="heading" aria-level={2}>
        Building your week
      </T>
      <T v="sub" muted center>
        {`For ${prefs.people}, at ${store}, under $${prefs.budgetUsd}.`}
      </T>
      <View aria-hidden style={styles.art}>
        <View style={styles.glow}>
          <Glow size={260} />
        </View>
        <View style={styles.logo}>
          <RoziDeri size={176} />
        </View>
      </View>
      <Bar />
      <View style={styles.steps}>
        {steps.map((text, index) => (
          <Step
            key={index}
            text={text}
            look={index < done ? 'done' : index === done ? 'running' : 'waiting'}
          />
        ))}
      </View>
      <LinkBtn quiet label="Stop waiting" onPress={onStop} />
    </View>
  );
}

/** A part of its own, since it moves with every frame. */
function Bar() {
  // Fast at first, then slower: at a progress of 0.5 it is 0.92 × (1 − 0.5³) = 0.805, so half of
  // the progress already fills 80.5% of the track.
  const fill = BAR_END * (1 - (1 - useProgress(true, 0, BAR_MS)) ** 3);
  return (
    <View aria-hidden style={styles.track}>
      <View style={[styles.fill, { width: `${fill * 100}%` }]} />
    </View>
  );
}

/**
 * Counts the finished steps: 0 at first, 1 after 3 seconds and 2 after 6.5, where it stays.
 */
function useSteps(): number {
  const [done, setDone] = useState(0);
  useEffect(() => {
    // Both timers start together, so the times count from the mount and not from the step before.
    const timers = DONE_AT_MS.map((ms, index) =>
      setTimeout(() => {
        haptic.tick();
        setDone(index + 1);
      }, ms),
    );
    // Leaving early has to stop them, or the phone would still tick after this is gone.
    return () => {
      for (const timer of timers) clearTimeout(timer);
    };
  }, []);
  return done;
}

type Look = 'done' | 'running' | 'waiting';

/**
 * The spinner and the round mark sit in a box of the same size, so the text doesn't shift when a
 * step changes its look.
 */
const Step = ({ text, look }: { text: string; look: Look }) => (
  <View style={styles.step}>
    {look === 'running' ? (
      <View style={styles.mark}>
        <ActivityIndicator size="small" color={light.accent} />
      </View>
    ) : (
      <View style={[styles.mark, look === 'done' ? styles.markDone : styles.markWaiting]}>
        {look === 'done' && <BrovikIcon name="check" size={13} color={light.onAccent} />}
      </View>
    )}
    <T v="sub" style={[styles.text, look !== 'done' && styles[look]]}>
      {text}
    </T>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 18, paddingTop: 18, paddingBottom: 24 },
  art: { width: 300, height: 260, alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute' },
  logo: {
    width: 176,
    height: 176,
    borderRadius: 48,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: light.accent,
    boxShadow: 'inset 0 1px 0 rgba(255,255,255,0.3), 0 30px 48px -16px rgba(93,79,234,0.6)',
  },
  track: { width: 280, height: 8, borderRadius: 4, backgroundColor: light.track, overflow: 'hidden' },
  fill: { height: 8, borderRadius: 4, backgroundColor: light.accent },
  steps: { width: 280, gap: 12 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  mark: { width: 22, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  markDone: { backgroundColor: light.accent },
  markWaiting: { borderWidth: 2, borderColor: light.track },
  text: { flex: 1, lineHeight: 20 },
  running: { fontWeight: '600' },
  waiting: { color: light.text3 },
});
