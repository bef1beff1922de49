/*
 * Draws the top of a lift's card in a live workout: its name and history, the buttons for video,
 * swap, machine and timer, and the notes that apply to it. The facts are looked up elsewhere and
 * passed in, and a part whose fact is missing is left out. Presses act through the exercise's
 * place in the session, either by opening a screen for that place or by calling the live store.
 * The store is read at the moment of need, so the head doesn't render again for each change of a
 * set.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymData } from '@/gym/data';
import { videoFor } from '@/gym/exercises/exercise-videos';
import { LiftHeartRate } from '@/gym/heart/heart-lines';
import { MiniFigure, YouTubePlay } from '@/gym/widgets';
import { BrovikIcon, FitText, haptic, light, MoreButton, Pill, Press, SoftBtn, T } from '@/ui';

import { openFor, openVideo } from './lift-options';
import { LiftTimer } from './lift-timer';
import { useLive } from './live-store';
import type { LiftFacts } from './use-lift-facts';

export interface CardHeadProps {
  /**
   * The place of the exercise in the session's list. It goes to the store, the timer, the heart
   * rate and the opened screens, so it must be the place in the whole session and not one within a
   * superset.
   */
  ei: number;
  name: string;
  facts: LiftFacts;
  /** "Superset · A1", and what follows the set. */
  superset?: { label: string; next: string };
  /**
   * Present once the lift has been swapped. The way back is offered only while canUndo holds, but
   * the line about the former lift stays.
   */
  swap?: { from: string; canUndo: boolean };
  planNote?: string;
  plates?: string;
  /**
   * Runs on the options button and on a long press on the name. As memo compares props by
   * reference, a function made anew on each render would make the whole head render again.
   */
  onOptions: () => void;
}

/** What the lift is, how it went before, and everything that can be changed about it. */
export const CardHead = memo(function CardHead({
  ei,
  name,
  facts,
  superset,
  swap,
  planNote,
  plates,
  onOptions,
}: CardHeadProps) {
  // Selects one field, so that this component depends on that value and not on the whole of the
  // gym data.
  const sex = useGymData((gym) => gym.sex);
  // The lift may be missing, for example for a name without a known exercise. Then the figure and
  // the video button are left out, while name, swap and options still work.
  const { lift, machine, history, before, last } = facts;
  const video = videoFor(lift?.id);
  // Taken without subscribing, since only the action is needed here and not the state around it.
  const { swapBack } = useLive.getState();
  // Gives the haptic tick first, so the press is felt before the store changes the lift under this
  // head.
  const undoSwap = () => {
    haptic.tick();
    swapBack(ei);
  };
  return (
    <View style={styles.head}>
      {superset && (
        <View style={styles.superset}>
          <Pill label={superset.label} icon="link" />
          <T v="cap" muted numberOfLines={1} style={styles.grow}>
            {superset.next}
          </T>
        </View>
      )}
      <View style={styles.top}>
        <Press feedback={null} tabIndex={-1} role="none" onLongPress={onOptions} style={styles.grow}>
          <FitText role="heading" aria-level={2} minimumFontScale={0.7} style={styles.name}>
            {name}
          </FitText>
          {history && (
            <T v="cap" muted num style={styles.history}>
              {history}
            </T>
          )}
        </Press>
        {lift && (
          <Press
            aria-label="Muscle volume"
            onPress={() => openFor('/gym/muscles', ei)}
            style={styles.figure}
            hoveredStyle={styles.hovered}
            pressedStyle={styles.pressed}
          >
            <MiniFigure ex={lift} sex={sex} height={56} />
          </Press>
        )}
        <MoreButton label={`${name} options`} onPress={onOptions} />
      </View>
      <View style={styles.controls}>
        {lift && video && (
          <YouTubePlay height={36} label={`How to do ${name}`} onPress={() => openVideo(lift.id)} />
        )}
        <SoftBtn
          quiet
          label="Swap"
          icon="repeat"
          aria-label={`Swap ${name}`}
          onPress={() => openFor('/gym/swap', ei)}
        />
        {machine && (
          <Press
            aria-label={`${machine}, change machine`}
            onPress={() => openFor('/gym/machine', ei)}
            style={styles.machineButton}
            hoveredStyle={styles.hovered}
            pressedStyle={styles.pressed}
          >
            <T numberOfLines={1} style={styles.machineName}>
              {machine}
            </T>
            <BrovikIcon name="chevUpDown" size={12} color={light.text2} />
          </Press>
        )}
        <LiftTimer ei={ei} />
        {plates && (
          <View style={styles.plates}>
            <BrovikIcon name="barbell" size={16} color={light.text2} />
            <T v="cap" num style={styles.platesText}>
              {plates}
            </T>
          </View>
        )}
      </View>
      {swap && (
        <View style={styles.line}>
          <T v="cap" muted>
            {swap.from}
            {swap.canUndo && ' · '}
          </T>
          {swap.canUndo && (
            <Press
              feedback={null}
              onPress={undoSwap}
              hitSlop={12}
              hoveredStyle={styles.hovered}
              pressedStyle={styles.pressed}
            >
              <T v="cap" accent style={styles.link}>
                Swap back
              </T>
            </Press>
          )}
        </View>
      )}
      {planNote && <T v="cap">{planNote}</T>}
      {before && <OtherMachine ei={ei} {...before} />}
      <LiftHeartRate ei={ei} last={last?.avgHr} />
    </View>
  );
});

/** On another machine than last time: the old one's weights are a press away. */
function OtherMachine({ ei, machine, line, weight }: { ei: number } & NonNullable<LiftFacts['before']>) {
  // A plain press handler despite its name, not a hook, so it may read the store and loop freely.
  const useWeights = () => {
    haptic.light();
    // Reads the session at the time of the press, so sets added or checked off since the last
    // render are taken into account. Without a session or an exercise at this place nothing is
    // patched.
    const { session, patchSet } = useLive.getState();
    session?.exercises[ei]?.sets.forEach((set, at) => {
      // Sets already done keep the weight that was really lifted, and warm-ups keep their lighter
      // one. Of a warm-up, a done set and two open ones, only the last two get the old machine's
      // weight. The patch names just the weight, which is the same for each of them.
      if (!set.done && set.kind !== 'warmup') patchSet(ei, at, { weight });
    });
  };
  return (
    <View style={styles.machine}>
      <T v="cap" muted num style={styles.machineLine}>
        {line}
      </T>
      <Press
        feedback={null}
        onPress={useWeights}
        hitSlop={10}
        hoveredStyle={styles.hovered}
        pressedStyle={styles.pressed}
      >
        <T v="cap" accent style={styles.link}>{`Use ${machine}'s weights`}</T>
      </Press>
    </View>
  );
}

/**
 * The name may shrink to 0.7 of its size before it is cut, and minWidth 0 lets its column get
 * narrower than its text so that the figure and the options button keep their room. The controls
 * wrap onto further lines, as which of them are present varies by lift.
 */
const styles = StyleSheet.create({
  head: { gap: 10 },
  superset: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1, minWidth: 0 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { fontSize: 24, lineHeight: 30, fontWeight: '700', letterSpacing: -0.2, color: light.text },
  history: { marginTop: 2 },
  figure: { padding: 4, borderRadius: 12 },
  hovered: { opacity: 0.8 },
  pressed: { opacity: 0.5 },
  controls: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 7 },
  machineButton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 36,
    maxWidth: 180,
    paddingHorizontal: 12,
    borderRadius: 11,
    borderCurve: 'continuous',
    backgroundColor: light.fill,
  },
  machineName: { flexShrink: 1, fontSize: 14, fontWeight: '600' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  link: { fontWeight: '600' },
  machine: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.sunken,
  },
  // Beside a machine's long name there is no room for it.
  machineLine: { flexGrow: 1, flexShrink: 1, flexBasis: 150 },
  plates: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    minHeight: 36,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 11,
    borderCurve: 'continuous',
    boxShadow: `inset 0 0 0 1px ${light.hairline}`,
  },
  platesText: { flexShrink: 1, fontWeight: '600' },
});
