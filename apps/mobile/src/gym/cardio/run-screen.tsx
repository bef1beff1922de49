/*
 * Shows the cardio that is under way or about to start, and gives way to the log form when the
 * user finishes. The run holds timestamps rather than a counter, so the clock works out phase,
 * zone and tip afresh from it at each tick and loses nothing when a tick is late. Start, pause and
 * skip go to the run store; the screen's own state is just whether the log form is open. A run
 * that has started is paused before that form opens, so the form reads a time that stands still.
 */
import type { CardioPlan } from '@brovik/shared';
import { router } from 'expo-router';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymData } from '@/gym/data';
import { gymHref } from '@/gym/gym-href';
import { useLiveReading } from '@/gym/heart/heart-lines';
import { sendCardioWatch } from '@/gym/heart/live-workout';
import { GymUnread } from '@/gym/widgets';
import { BrovikIcon, Btn, Card, Empty, haptic, LinkBtn, light, Page, Skeleton, T, useNow } from '@/ui';

import { planSub } from './cardio-plans';
import { HeartCard } from './heart-card';
import { LogForm } from './log-form';
import { phaseLabel } from './phase-look';
import { useCardioRun } from './run-store';
import { startRun } from './start-run';
import { type CardioRun, elapsedSec, phaseAt } from './timeline';
import { TimerCard } from './timer-card';
import { cardioTip } from './tips';
import { type ShownPlan, useCardioPlan, useRunOf } from './use-cardio-plan';
import { useRunFeedback } from './use-run-feedback';
import { ZoneTiles, zoneTiles } from './zone-tiles';
import { DEFAULT_AGE, maxHr, phaseZone, zoneState } from './zones';

/**
 * The time comes from timestamps, so this sets how soon a new second shows, not how exact the
 * timing is.
 */
const TICK_MS = 250;

/** Times one cardio plan, phase by phase, and logs it. */
export function CardioRunScreen() {
  const { plan, known, isNamed, ...part } = useCardioPlan();
  // Until then a run under way would look like one that is yet to start.
  const isRunKnown = useCardioRun((cardio) => cardio.loaded);
  // The plan and the stored run load separately, and both must be there before the timer and its
  // hooks mount.
  if (plan && isRunKnown) return <PlanRun plan={plan} {...part} />;
  return (
    <Page title="Cardio">
      {plan ? (
        <Skeleton height={240} />
      ) : !known ? (
        <GymUnread height={240} />
      ) : isNamed ? (
        <Empty icon="activity" title="This cardio isn't here anymore" sub="It may have been deleted." />
      ) : (
        <Empty icon="activity" title="No cardio in progress" sub="Start some from the Gym tab." />
      )}
    </Page>
  );
}

/**
 * Opening the form unmounts the clock, which also clears the watch. Going back mounts it again on
 * the run that was paused, ready to resume.
 */
function PlanRun({ plan, block, index }: Pick<ShownPlan, 'block' | 'index'> & { plan: CardioPlan }) {
  const run = useRunOf(plan, index);
  const [logging, setLogging] = useState(false);
  return logging ? (
    <LogForm run={run} block={block} onBack={() => setLogging(false)} />
  ) : (
    <Timing run={run} onLog={() => setLogging(true)} />
  );
}

type TimingProps = { run: CardioRun; onLog: () => void };

function Timing({ run, onLog }: TimingProps) {
  const { plan, block } = run;
  // Only the number of tiles counts here, so a max heart rate of 0 will do.
  const hasZones = zoneTiles(plan, 0).length > 0;
  const icons = useMemo(
    () =>
      hasZones
        ? [
            {
              icon: 'info' as const,
              label: 'How it works',
              // The block is tested against undefined because 0, the first place, is a valid one.
              onPress: () =>
                router.push(
                  gymHref('/gym/cardio-how', {
                    plan: plan.id,
                    ...(block !== undefined && { block: String(block) }),
                  }),
                ),
            },
          ]
        : [],
    [hasZones, plan.id, block],
  );
  const log = () => {
    // A run that was never started stays so, which the log needs: it then suggests the planned
    // minutes instead of timed ones.
    if (run.startedAt !== undefined) useCardioRun.getState().pause();
    onLog();
  };
  return (
    <Page title={plan.name} icons={icons} footerBackdrop footer={<Buttons run={run} onLog={log} />}>
      <Clock
        run={run}
        onEnd={() => {
          haptic.success();
          log();
        }}
      />
    </Page>
  );
}

/** All that changes while the time runs. */
function Clock({ run, onEnd }: { run: CardioRun; onEnd: () => void }) {
  const { plan, startedAt } = run;
  const running = run.runningSince !== undefined;
  const now = useNow(TICK_MS, running);
  const elapsed = elapsedSec(run, now);
  const position = phaseAt(plan, elapsed);
  const { phases, index, left, ended } = position;
  // Undefined when the plan has no phases, hence the optional reads below.
  const phase = phases[index];
  const age = useGymData((gym) => gym.age);
  const max = maxHr(age ?? DEFAULT_AGE);
  const zone = phase && phaseZone(plan, phase.kind, max);
  const bpm = useLiveReading()?.bpm;
  // Seconds into the phase. At 700 s of the 4×4, Hard 1 has 140 of its 240 s left, so this is 100.
  // A steady run may go on past its plan, where the seconds left stay at 0, so it takes the whole
  // elapsed time.
  const since = phase?.kind === 'steady' ? elapsed : (phase?.sec ?? 0) - left;
  // Without a phase, a zone or a reading there is nothing to judge, and the tips fall back to
  // general words.
  const state = phase && zone && bpm !== undefined ? zoneState(bpm, zone, phase.kind, since) : undefined;

  // A steady run never ends by itself. Being paused rules this out too, so coming back from the
  // form to ended intervals doesn't open it again.
  const isOver = running && ended && !!plan.intervals;
  useRunFeedback(running && !isOver, index, phase?.kind, state);
  useWatch(run, phase && phaseLabel(phase), zone && `Aim ${zone.lo}–${zone.hi}`);
  // It has no dependency list, so it runs after each render. What keeps it from repeating is that
  // `onEnd` pauses the run, which makes `isOver` false.
  useEffect(() => {
    if (isOver) onEnd();
  });

  // This has to stay below the hooks, which must run in the same order at each render.
  if (!phase) return null;
  const tip = startedAt === undefined ? undefined : cardioTip(plan, phase, zone, state);
  return (
    <>
      <TimerCard position={position} elapsed={elapsed} />
      {startedAt === undefined ? (
        <Before plan={plan} max={max} age={age} />
      ) : (
        <>
          <HeartCard kind={phase.kind} bpm={bpm} zone={zone} state={state} max={max} />
          {tip ? (
            <Card style={styles.tip}>
              <BrovikIcon name="bulb" size={22} color={light.accent} />
              <T v="sub" style={styles.words}>
                <T v="sub" style={styles.lead}>
                  {tip.lead}
                </T>
                {` ${tip.body}`}
              </T>
            </Card>
          ) : (
            <Cue plan={plan} />
          )}
          {plan.intervals && !ended && (
            <LinkBtn icon="chev" label="Skip to the next part" onPress={useCardioRun.getState().skip} />
          )}
        </>
      )}
    </>
  );
}

/**
 * The texts are compared by value, so the watch gets a message when the phase or the aim changes
 * and not at each tick.
 */
function useWatch({ plan, startedAt }: CardioRun, lift?: string, set?: string) {
  useEffect(() => {
    if (startedAt !== undefined) sendCardioWatch({ title: plan.name, lift, set });
  }, [plan.name, startedAt, lift, set]);
  // An effect of its own, because a cleanup in the one above would also run at each change of
  // phase. This one runs just when the clock goes away.
  useEffect(() => () => sendCardioWatch(), []);
}

const Cue = ({ plan: { cue } }: { plan: CardioPlan }) =>
  cue ? (
    <T v="sub" muted center>
      {cue}
    </T>
  ) : null;

/** What is ahead. */
function Before({ plan, max, age }: { plan: CardioPlan; max: number; age?: number }) {
  // Plans without zones show their cue and a summary instead.
  const tiles = zoneTiles(plan, max);
  if (tiles.length === 0)
    return (
      <View style={styles.before}>
        <Cue plan={plan} />
        <T v="cap" muted center num>
          {planSub(plan)}
        </T>
      </View>
    );
  // The clock falls back to the same age, so this line names the age that `max` was worked out
  // from.
  const from = age === undefined ? `For age ${DEFAULT_AGE}` : `From your age (${age})`;
  return (
    <>
      <ZoneTiles tiles={tiles} />
      <T v="cap" muted center num>
        {`${from}: max about ${max} bpm`}
      </T>
    </>
  );
}

/** Each button makes room for the next: what follows so soon is the same press, a double one. */
const SECOND_PRESS_MS = 600;

function Buttons({ run, onLog }: TimingProps) {
  const { plan, startedAt, runningSince } = run;
  const hasStarted = startedAt !== undefined;
  // Play and pause share this time, as one takes the place of the other under the finger. It
  // starts at 0, so the first press counts.
  const pressed = useRef(0);
  const once = (action: () => void) => () => {
    // A dropped press doesn't extend the wait: of presses at 0, 400 and 700 ms, the first and the
    // last count.
    if (Date.now() - pressed.current < SECOND_PRESS_MS) return;
    pressed.current = Date.now();
    action();
  };
  // Resuming goes on with the run in the store, while a first start may have to ask about another
  // run first.
  const play = once(() => (hasStarted ? useCardioRun.getState().play() : startRun(run)));
  const pause = once(useCardioRun.getState().pause);
  // Intervals that have ended have nothing to go on with.
  if (plan.intervals && phaseAt(plan, elapsedSec(run)).ended && runningSince === undefined)
    return <Btn label="Finish and log" onPress={onLog} />;
  return (
    <View style={styles.buttons}>
      <LinkBtn label={hasStarted ? 'Finish and log' : 'Log it without the timer'} onPress={onLog} />
      {runningSince === undefined ? (
        <Btn icon="play" label={hasStarted ? 'Resume' : 'Start'} onPress={play} />
      ) : (
        <Btn icon="pause" kind="secondary" label="Pause" onPress={pause} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tip: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  lead: { fontWeight: '700' },
  before: { gap: 4 },
  buttons: { gap: 14 },
});
