/*
 * Lets the user choose how to take a check-in and which flex poses to add, then opens the matching
 * route. The flex choice lives in one hook at the top and is handed down, so the instructions, the
 * estimated time, the pose tiles and the route work from the same picks. Scans come from the
 * shared store and are narrowed to the comparable ones before the closing text names their dates.
 * Nothing is photographed or saved here: Start only passes the picks on as a route parameter.
 */
import {
  type BodyScan,
  counted,
  FLEX_POSES,
  POSE_LABEL,
  roundToMultiple,
  STANDARD_FLEX_POSES,
} from '@brovik/shared';
import { router } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { gymHref } from '@/gym/gym-href';
import { shortDate } from '@/gym/session';
import { cameraModule } from '@/native/camera';
import { BrovikIcon, Btn, Card, haptic, IconTile, light, Page, Pill, Press, Switch, T } from '@/ui';

import { PoseFigure } from '../capture/pose-drawings';
import { type FlexPose, PLACE_S, POSE_S, runSeconds, TURN_S } from '../capture/pose-run';
import { useScans } from '../scan-store';
import { comparable, useKeptPhotos } from '../use-kept-photos';
import { PoseCaption, TileRow } from './photo-tiles';
import { useFlexPoses } from './use-flex-poses';

type Method = 'timer' | 'upload';
type FlexChoice = ReturnType<typeof useFlexPoses>;

/**
 * Stands alone when there is nothing to compare with, and otherwise closes the comparison text.
 */
const PRIVATE = 'Private check-ins stay private.';
/**
 * The flex poses outside the standard set, so that a pose has a tile in just one of the two rows.
 */
const MORE_POSES = FLEX_POSES.filter((pose) => !STANDARD_FLEX_POSES.some((standard) => standard === pose));

/** "Scored against your last check-in (Mar 7), so …" */
function comparedWith(scans: readonly BodyScan[]): string {
  if (scans.length === 0) return PRIVATE;
  // Dates are made unique before two are taken: scans on Mar 7, Mar 7 and Mar 2 read "Mar 7 and
  // Mar 2". The plural below counts scans, not dates, so two scans on one day read "your last
  // check-ins (Mar 7)".
  const dates = [...new Set(scans.map(({ date }) => shortDate(date)))].slice(0, 2).join(' and ');
  const whom = `your last check-in${scans.length > 1 ? 's' : ''} (${dates})`;
  return `Scored against ${whom}, so the numbers move only when you do. ${PRIVATE}`;
}

/** Sets up a check-in before its photos are taken or chosen. */
export function NewScanScreen() {
  const { scans, loaded, refresh } = useScans();
  // The comparison text waits for this as well as for `loaded`. Shown earlier, it could say that
  // there is nothing to compare with before that is known.
  const kept = useKeptPhotos(scans);
  const flex = useFlexPoses();
  // Without a camera that can take them by itself, the photos are taken elsewhere and picked here.
  const [timed] = useState(() => cameraModule() !== undefined);
  // Where `timed` is false the method cards aren't rendered, so the method stays at upload.
  const [method, setMethod] = useState<Method>(timed ? 'timer' : 'upload');
  useEffect(() => {
    // Fetches only if no other screen has loaded the scans yet, as when this route is opened
    // directly.
    if (!loaded) void refresh();
  }, [loaded, refresh]);

  // Picks count only while the switch is on. Once it is off, the steps, the estimated time and the
  // route all see an empty list, whatever the hook still holds.
  const poses = flex.on ? flex.picks : [];
  const start = () => {
    const path = method === 'timer' ? '/gym/scan/capture' : '/gym/scan/upload';
    // The picks travel as one comma-separated `flex` value, which the upload screen reads back
    // with `picksFrom`. With no picks the parameter is left out altogether.
    router.push(gymHref(path, poses.length > 0 ? { flex: poses.join(',') } : undefined));
  };
  return (
    <Page title="New check-in" footerBackdrop footer={<Btn label="Start" onPress={start} />}>
      <Steps flexPoses={poses.length} timed={timed} isFirst={loaded && scans.length === 0} />
      <FlexPoses flex={flex} timed={timed} />
      {timed && (
        <View role="radiogroup" aria-label="How to take the photos" style={styles.methods}>
          <MethodCard
            icon="camera"
            title="Take with timer"
            text={`${PLACE_S} s to get in place, ${TURN_S} s a turn${poses.length > 0 ? `, ${POSE_S} s a pose` : ''}`}
            trail={<Pill label="Recommended" />}
            chosen={method === 'timer'}
            onChoose={() => setMethod('timer')}
          />
          <MethodCard
            icon="image"
            title="Upload photos"
            text={
              poses.length > 0
                ? 'The four sides, plus any flex poses you took'
                : 'Pick a photo of each of the four sides'
            }
            trail={<BrovikIcon name="chev" size={16} color={light.text3} />}
            chosen={method === 'upload'}
            onChoose={() => setMethod('upload')}
          />
        </View>
      )}
      {loaded && kept && (
        <T v="cap" muted>
          {comparedWith(comparable(scans, kept))}
        </T>
      )}
    </Page>
  );
}

interface StepsProps {
  flexPoses: number;
  timed: boolean;
  /**
   * True only once the scans have loaded and there are none, so until then the advice is the one
   * for returning users.
   */
  isFirst: boolean;
}

/**
 * Words the three instructions and the heading from the props alone. One flex pose is enough to
 * turn "Quick" into "Full" and to lengthen the estimate, which is rounded to a multiple of 15
 * seconds. Without the timer, the last step tells the user to take the photos first and pick them
 * here.
 */
function Steps({ flexPoses, timed, isFirst }: StepsProps) {
  const kind = flexPoses > 0 ? 'Full' : 'Quick';
  // Brings its own comma, so the sentence it is put into ends properly when there are no flex
  // poses.
  const flexed = flexPoses > 0 ? `, then in ${counted(flexPoses, 'flex pose')}` : '';
  const steps = [
    'Prop your phone at hip height, then step back about 2 m.',
    isFirst
      ? 'Good light, and a spot and clothes that you can come back to next time.'
      : 'Same spot, same light, same clothes as last time.',
    timed
      ? `Tap Start. Brovik takes you relaxed from four sides, a quarter turn to your right each time${flexed}.`
      : `Take yourself relaxed from four sides, a quarter turn to your right each time${flexed}. Then pick the photos here.`,
  ];
  return (
    <Card style={styles.card}>
      <T v="h3">{`${kind} check-in · about ${roundToMultiple(runSeconds(flexPoses), 15)} seconds`}</T>
      {steps.map((step, index) => (
        <View key={step} style={styles.step}>
          <View style={styles.number}>
            <T style={styles.numberText}>{index + 1}</T>
          </View>
          <T v="sub" style={styles.fill}>
            {step}
          </T>
        </View>
      ))}
    </Card>
  );
}

/**
 * The card stays in place while the switch is off, with a hint of what it would add; the pose rows
 * are rendered only while it is on. The seconds for each pose appear only with the timer, since
 * uploaded photos have no such pace.
 */
function FlexPoses({ flex, timed }: { flex: FlexChoice; timed: boolean }) {
  const { on, picks, switchOn } = flex;
  // Both rows draw their tiles through this. `TileRow` hands back the wider `ScanPose`, and the
  // casts below hold because the two lists contain flex poses only.
  const tile = (pose: FlexPose) => <PoseChoice key={pose} pose={pose} flex={flex} />;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <IconTile name="dumbbell" size={36} />
        <View style={styles.fill}>
          <T v="h3">Flex poses</T>
          <T v="cap" muted>
            {on
              ? counted(picks.length, 'pose') + (timed ? `, ${POSE_S} s each` : '')
              : 'Front and back double biceps, plus any you add'}
          </T>
        </View>
        <Switch
          label="Flex poses"
          value={on}
          onChange={(next) => {
            haptic.tick();
            switchOn(next);
          }}
        />
      </View>
      {on && (
        <>
          <T style={styles.section}>Standard</T>
          <TileRow poses={STANDARD_FLEX_POSES} tile={(pose) => tile(pose as FlexPose)} />
          <T style={styles.section}>More poses</T>
          <TileRow poses={MORE_POSES} tile={(pose) => tile(pose as FlexPose)} />
          <T v="cap" muted>
            Tap a pose to add or drop it. They run front, then side, then back.
          </T>
        </>
      )}
    </Card>
  );
}

/**
 * A checkbox whose state is kept in the shared flex choice, not in the tile. `toggle` reports
 * whether the tap was accepted: a tick answers a change, a warning answers a refusal. The press
 * has its own feedback turned off so that the result decides what is felt.
 */
function PoseChoice({ pose, flex }: { pose: FlexPose; flex: FlexChoice }) {
  const picked = flex.picks.includes(pose);
  return (
    <Press
      role="checkbox"
      aria-label={POSE_LABEL[pose]}
      aria-checked={picked}
      feedback={null}
      onPress={() => (flex.toggle(pose) ? haptic.tick() : haptic.warning())}
      style={styles.pose}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <View style={[styles.poseTile, picked && styles.poseOn]}>
        <PoseFigure
          pose={pose}
          height={60}
          color={picked ? light.accent : light.text3}
          gap={picked ? light.accentSoft : light.sunken}
        />
        {picked && (
          <View style={styles.check}>
            <BrovikIcon name="check" size={11} color={light.onAccent} />
          </View>
        )}
      </View>
      <PoseCaption pose={pose} strong={picked} />
    </Press>
  );
}

interface MethodCardProps {
  icon: 'camera' | 'image';
  title: string;
  text: string;
  /**
   * Shown at the card's right edge; it isn't part of the label that screen readers get.
   */
  trail: React.ReactNode;
  chosen: boolean;
  onChoose: () => void;
}

/**
 * One option of the radio group, with the choice held by the parent. A card that is already chosen
 * gives no tick, as pressing it changes nothing. The label joins title and text because an
 * `aria-label` takes the place of the content inside.
 */
const MethodCard = ({ icon, title, text, trail, chosen, onChoose }: MethodCardProps) => (
  <Press
    role="radio"
    aria-label={`${title}. ${text}`}
    aria-checked={chosen}
    feedback={chosen ? null : 'tick'}
    onPress={onChoose}
    style={[styles.method, chosen && styles.methodOn]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <View style={[styles.methodIcon, chosen && styles.methodIconOn]}>
      <BrovikIcon name={icon} size={20} color={chosen ? light.onAccent : light.text2} />
    </View>
    <View style={styles.fill}>
      <T v="h3">{title}</T>
      <T v="cap" muted>
        {text}
      </T>
    </View>
    <View>{trail}</View>
  </Press>
);

/**
 * `method` has a transparent border of full width, so choosing a card only recolours it and the
 * layout doesn't shift. `fill` sets `minWidth: 0` so that long text can shrink and wrap inside its
 * row.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  card: { gap: 12 },
  step: { flexDirection: 'row', gap: 10 },
  number: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accentSoft,
  },
  numberText: { fontSize: 13, lineHeight: 18, fontWeight: '700', color: light.accent },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  section: {
    marginTop: 4,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '600',
    letterSpacing: 0.4,
    textTransform: 'uppercase',
    color: light.text2,
  },
  pose: { gap: 5, borderRadius: 12 },
  poseTile: {
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.sunken,
  },
  poseOn: { backgroundColor: light.accentSoft },
  check: {
    position: 'absolute',
    top: 5,
    right: 5,
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accent,
  },
  hovered: { opacity: 0.9 },
  pressed: { transform: [{ scale: 0.96 }] },
  methods: { gap: 10 },
  method: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 16,
    borderCurve: 'continuous',
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  methodOn: { borderColor: light.accent },
  methodIcon: {
    width: 40,
    height: 40,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.fill,
  },
  methodIconOn: { backgroundColor: light.accent },
});
