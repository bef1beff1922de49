import type { CardioPlan } from '@brovik/shared';

import { makeQueue } from '@/api/queue';
import { cancelCardioCues, scheduleCardioCues } from '@/gym/data';
import { endCardioLive, startCardioLive } from '@/gym/heart/live-workout';
import { useLive } from '@/gym/live/live-store';
import { createFor, forEachUser, sameSession, storedFor, whenSignedIn } from '@/store';

import { cuesFrom } from './cues';
import { type CardioRun, elapsedSec, phaseAt } from './timeline';

type CardioRunStore = {
  run?: CardioRun;
  /** Whether there is one is known. */
  loaded: boolean;
  load: () => Promise<void>;
  /** Gets a plan ready in place of any other run. `block`: its place in the lifting workout that it belongs to. */
  begin: (plan: CardioPlan, block?: number) => void;
  play: () => void;
  pause: () => void;
  /** On to the next phase. */
  skip: () => void;
  clear: () => void;
};

const stored = storedFor<CardioRun>('guest', 'brovik.cardioRun');
const storing = makeQueue();

/** Shows a run and, once it has begun, keeps it on the device, for an app that is ended meanwhile. */
function hold(run?: CardioRun) {
  useCardioRun.setState({ run });
  const still = sameSession();
  void storing(async () => {
    if (still()) await (run?.startedAt === undefined ? stored.remove() : stored.write(run));
  });
}

/** Nobody moves for longer: a steady run was forgotten, and took the time that was planned. */
const LONGEST_SEC = 12 * 3600;

function found(run: CardioRun): CardioRun {
  const { plan, banked, runningSince } = run;
  if (runningSince === undefined || Date.now() - runningSince < LONGEST_SEC * 1000) return run;
  const seconds = Math.max(banked, phaseAt(plan, 0).total);
  const stoppedAt = runningSince + (seconds - banked) * 1000;
  return { ...run, banked: seconds, runningSince: undefined, stoppedAt };
}

/** The cardio under way. It outlives its screen, and the app. */
export const useCardioRun = createFor<CardioRunStore>('account', (set, get) => {
  const change = (run: CardioRun, changes: Partial<CardioRun>) => hold({ ...run, ...changes });
  return {
    loaded: false,

    load: async () => {
      await whenSignedIn();
      const still = sameSession();
      const run = await stored.read();
      if (still()) set((now) => ({ loaded: true, ...(run && !now.run && { run: found(run) }) }));
    },

    begin: (plan, block) => hold({ plan, block, banked: 0, skipped: 0 }),

    play: () => {
      const { run } = get();
      if (!run || run.runningSince !== undefined) return;
      const now = Date.now();
      change(run, { startedAt: run.startedAt ?? now, runningSince: now });
    },

    pause: () => {
      const { run } = get();
      if (run?.runningSince === undefined) return;
      const { runningSince, banked } = run;
      const seconds = elapsedSec(run);
      // Intervals may have ended before the user came back.
      const stoppedAt = runningSince + (seconds - banked) * 1000;
      change(run, { banked: seconds, runningSince: undefined, stoppedAt });
    },

    skip: () => {
      const { run } = get();
      if (!run) return;
      const seconds = elapsedSec(run);
      const { left, ended } = phaseAt(run.plan, seconds);
      if (ended) return;
      const banked = seconds + left;
      const skipped = run.skipped + left;
      change(run, { banked, skipped, ...(run.runningSince !== undefined && { runningSince: Date.now() }) });
    },

    clear: () => hold(),
  };
});

const inTurn = makeQueue();

/** The phases are announced while the run runs, and only then. */
function announce(): Promise<void> {
  const { run } = useCardioRun.getState();
  return run?.runningSince === undefined
    ? cancelCardioCues()
    : scheduleCardioCues(cuesFrom(run.plan, elapsedSec(run)));
}

useCardioRun.subscribe(({ run }, { run: before }) => {
  if (run === before) return;
  void inTurn(announce);
  if (before?.startedAt !== undefined && run?.startedAt !== before.startedAt) void endCardioLive();
  // The cardio of a lifting workout is measured along with it.
  if (run?.startedAt !== undefined && run.runningSince !== undefined && run.block === undefined)
    void startCardioLive(run.startedAt);
});

// It goes with the part of the lifting workout that it is, and moves up with it when one before it is taken out.
useLive.subscribe(({ session, hydrated }, { session: before }) => {
  const { run, clear } = useCardioRun.getState();
  // Whoever signs out finds both again.
  if (!hydrated) return;
  const [now = [], was = []] = [session?.cardio, before?.cardio];
  if (run?.block === undefined || now === was) return;
  const block = now.length < was.length ? now.findIndex((each) => each === was[run.block ?? -1]) : run.block;
  if (now[block]?.plan.id !== run.plan.id) clear();
  else if (block !== run.block) hold({ ...run, block });
});

forEachUser(() => useCardioRun.getState().load());
