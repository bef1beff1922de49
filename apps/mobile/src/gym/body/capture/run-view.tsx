/*
 * Draws everything over the live camera picture during a run: the body outline, the big countdown,
 * a top bar with cancel and pause, and the cue with its progress bars. It holds no state of its
 * own; each new step from the caller changes what shows. The outlines of all poses stay mounted on
 * top of each other and only their opacity changes, so going on to the next pose needs no new
 * drawing.
 */
import { isFlexPose, POSE_LABEL, POSE_SHORT, type ScanPose } from '@brovik/shared';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { filmColors, light, Press, T, Title, useCloseTo } from '@/ui';

import { PoseOutline } from './pose-drawings';
import { cue } from './pose-run';
import type { CaptureStep } from './run-steps';

/**
 * Distance from the top inset to the outline, which leaves room for the bar: that starts 4 below
 * the inset and is 44 high.
 */
const OUTLINE_TOP = 64;
/**
 * The outline is half as wide as it is high, so at most 236 wide.
 */
const OUTLINE_MOST = 472;
/** For the texts below the outline. */
const TEXTS = 250;

interface RunViewProps {
  /**
   * The review has a page of its own, and leaving it out here guarantees that a pose and a retake
   * flag exist.
   */
  step: Exclude<CaptureStep, { is: 'review' }>;
  poses: readonly ScanPose[];
  onPause: () => void;
}

/** What lies over the camera's picture: the outline, the seconds left and what to do. */
export function RunView({ step, poses, onPause }: RunViewProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { height: screen } = useWindowDimensions();
  const close = useCloseTo('/gym/scan');
  const { pose, retake } = step;
  // False while the photo is being taken. The number then goes away, the line turns into a request
  // to hold still and the pause button is off, since only a countdown can be paused.
  const counts = step.is === 'count';
  // For the first pose this is 0, so the lookup at -1 below gives undefined and cue knows that no
  // pose came before.
  const place = poses.indexOf(pose);
  const { heading, line } = cue(pose, poses[place - 1], retake);
  // Takes what the screen has left after the insets, the bar and the texts. With a height of 844
  // and insets of 47 and 34 that is 844 - 111 - 34 - 250 = 449; with 932, 59 and 34 it would be
  // 525, so the limit of 472 applies.
  const height = Math.min(OUTLINE_MOST, screen - (top + OUTLINE_TOP) - bottom - TEXTS);
  return (
    <View style={StyleSheet.absoluteFill}>
      {poses.map((each) => (
        <View key={each} style={[styles.outline, { top: top + OUTLINE_TOP, opacity: each === pose ? 1 : 0 }]}>
          <PoseOutline pose={each} height={height} />
        </View>
      ))}
      {counts && (
        <T
          num
          aria-live="polite"
          style={[styles.seconds, { top: top + OUTLINE_TOP + height / 2 - 92 }, step.paused && styles.paused]}
        >
          {step.left}
        </T>
      )}
      <LinearGradient
        colors={['transparent', 'rgba(0,0,0,0.55)', 'rgba(0,0,0,0.72)']}
        locations={[0, 0.45, 1]}
        style={styles.shade}
      />
      <View style={[styles.bar, { top: top + 4 }]}>
        <BarButton label="Cancel" onPress={close} />
        <View style={styles.place}>
          <T numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.7} style={styles.barText}>
            {`${isFlexPose(pose) ? POSE_SHORT[pose] : POSE_LABEL[pose]} · ${place + 1} of ${poses.length}`}
          </T>
        </View>
        <BarButton label={counts && step.paused ? 'Resume' : 'Pause'} disabled={!counts} onPress={onPause} />
      </View>
      <View style={[styles.texts, { bottom: bottom + 24 }]}>
        <Title v="h2" center style={styles.heading}>
          {heading}
        </Title>
        <T v="sub" center style={styles.line}>
          {counts ? line : 'Hold still.'}
        </T>
        <Progress poses={poses} pose={pose} />
      </View>
    </View>
  );
}

/**
 * Disabled and pressed share the half-faded look that a paused countdown has too.
 */
const BarButton = (props: { label: string; disabled?: boolean; onPress: () => void }) => (
  <Press
    disabled={props.disabled}
    onPress={props.onPress}
    style={[styles.barButton, props.disabled && styles.paused]}
    pressedStyle={styles.paused}
  >
    <T style={styles.barText}>{props.label}</T>
  </Press>
);

/**
 * Used both for the width of the bars and for the style that spaces them, so the two cannot drift
 * apart.
 */
const GAP = 6;

/** A bar for each pose, the relaxed ones apart from the flexed. */
function Progress({ poses, pose }: { poses: readonly ScanPose[]; pose: ScanPose }) {
  const { width: screen } = useWindowDimensions();
  // A run without flex poses would leave an empty second group; dropping it keeps the gap between
  // groups away and makes sure that group[0] exists for the key.
  const groups = [poses.filter((each) => !isFlexPose(each)), poses.filter(isFlexPose)].filter(
    (group) => group.length > 0,
  );
  // 48 is the margin of 24 on either side of the texts, and a group has one gap fewer than it has
  // bars. Six poses in two groups on a screen 390 wide get (390 - 48 - 6 * 4) / 6 = 53, which the
  // limit cuts to 26.
  const width = Math.min(26, (screen - 48 - GAP * (poses.length - groups.length)) / poses.length);
  return (
    <View aria-hidden style={styles.groups}>
      {groups.map((group) => (
        <View key={group[0]} style={styles.group}>
          {group.map((each) => (
            <View key={each} style={[styles.step, { width }, each === pose && styles.now]} />
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * The line height of the seconds, 184, is twice the 92 that RunView subtracts when it centres the
 * number on the outline; change them together.
 */
const styles = StyleSheet.create({
  outline: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  seconds: {
    position: 'absolute',
    left: 0,
    right: 0,
    textAlign: 'center',
    fontSize: 160,
    lineHeight: 184,
    fontWeight: '700',
    color: light.onAccent,
    filter: 'drop-shadow(0 4px 18px rgba(0,0,0,0.45))',
  },
  paused: { opacity: 0.5 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 330 },
  bar: {
    position: 'absolute',
    left: 16,
    right: 16,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  barButton: {
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 17,
    backgroundColor: filmColors.lightGlass,
    outlineColor: light.onAccent,
  },
  barText: { fontSize: 15, lineHeight: 20, fontWeight: '600', color: light.onAccent },
  place: {
    flexShrink: 1,
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 17,
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
  texts: { position: 'absolute', left: 24, right: 24, alignItems: 'center', gap: 8 },
  heading: { fontWeight: '700', color: light.onAccent },
  line: { color: 'rgba(255,255,255,0.9)' },
  groups: { flexDirection: 'row', gap: 16, marginTop: 8 },
  group: { flexDirection: 'row', gap: GAP },
  step: { height: 8, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.3)' },
  now: { backgroundColor: light.onAccent },
});
