/*
 * Shows the running cardio workout as a live card and keeps it in step with the plan. `cardioCard`
 * works out the card from the run, the maximum heart rate and a given moment, without side
 * effects. `useCardioCard` calls it again at the end of each phase by a timer, and on new heart
 * rates at a limited pace. A change of the run or the age tears this down and starts it afresh.
 */
import { type CardioPhase, clock } from '@brovik/shared';
import { useEffect } from 'react';

import { useCardioRun } from '@/gym/cardio/run-store';
import { type CardioRun, elapsedSec, phaseAt } from '@/gym/cardio/timeline';
import { DEFAULT_AGE, maxHr, phaseZone } from '@/gym/cardio/zones';
import { useGymData } from '@/gym/data';
import { liveBpm, useHeartRate } from '@/gym/heart/heart-rate';
import { endCard, type LiveCard, showCard } from '@/native/live-cards';

import { atMostEvery, HEART_RATE_MS } from './at-most-every';

/** A phase is refreshed once the next one has surely begun. */
const AFTER_PHASE_MS = 300;

/** The heart-rate zone from 1 to 5 that a part of the maximum lies in. */
export const zoneNumber = (share: number): number => Math.min(5, Math.max(1, Math.floor(10 * share) - 4));

/**
 * Takes the first word of a label: `Hard 1 of 8` becomes `Hard`.
 */
const shortLabel = ({ kind, label }: CardioPhase) => (kind === 'steady' ? 'Steady' : label.split(' ')[0]);

/** The cardio under way: its phase, what it asks for, and what follows. Nothing once the plan has ended. */
export function cardioCard(
  run: CardioRun,
  max: number,
  now: number,
  heartRate?: number,
): LiveCard | undefined {
  const { plan, block, runningSince } = run;
  const elapsed = elapsedSec(run, now);
  const { phases, index, left, ended } = phaseAt(plan, elapsed);
  const phase = phases[index];
  if (ended || !phase) return undefined;

  const isSteady = !plan.intervals;
  // Without an aim the card has neither side text nor zone, even if a heart rate is known.
  // Otherwise the zone follows the measured rate: 150 of 200 is 0.75, and floor(7.5) − 4 gives
  // zone 3. With no rate, the aim's first share stands in.
  const aim = phaseZone(plan, phase.kind, max);
  // `left` is in seconds, the card's times in milliseconds. With 20 s left of a 60 s phase, the
  // end lies 20 s ahead and the progress starts 40 s back. A paused run gets neither, only the
  // time left as text.
  const endsAt = now + 1000 * left;
  const next = phases[index + 1];
  // Counts the phases after this one, so the hard phase under way is not included.
  const hardLeft = phases.slice(index + 1).filter(({ kind }) => kind === 'work').length;
  return {
    kind: 'cardio',
    title: isSteady ? plan.name : `${plan.name} · ${phase.label}`,
    url:
      block === undefined
        ? `/gym/cardio-run?plan=${encodeURIComponent(plan.id)}`
        : `/gym/cardio-run?block=${block}`,
    badge: `${Math.floor(elapsed / 60)} min in`,
    heartRate,
    ...(runningSince === undefined
      ? { big: clock(left), bigUnit: 'paused' }
      : { endsAt, progressFrom: endsAt - 1000 * phase.sec, bigUnit: 'left' }),
    ...(aim && {
      sideTop: `Zone ${zoneNumber(aim.share[0])} · aim`,
      sideStrong: `${aim.lo}–${aim.hi}`,
      zone: zoneNumber(heartRate === undefined ? aim.share[0] : heartRate / max),
    }),
    ...(next
      ? {
          linePrefix: 'Then ',
          lineStrong: `${shortLabel(next)} for ${clock(next.sec)}`,
          lineMuted: hardLeft > 0 ? `${hardLeft} hard left` : undefined,
        }
      : !isSteady && { linePrefix: 'Last one' }),
    compactLabel: shortLabel(phase),
    expandedKey: isSteady ? plan.name : phase.label,
  };
}

/** Keeps the card of the cardio run true. */
export function useCardioCard() {
  const run = useCardioRun((cardio) => cardio.run);
  const age = useGymData((gym) => gym.age);
  useEffect(() => {
    let phaseEnd: ReturnType<typeof setTimeout> | undefined;
    const refresh = () => {
      const now = Date.now();
      // A run that was begun but not yet played has no `startedAt`, and so no card.
      const card =
        run?.startedAt === undefined
          ? undefined
          : cardioCard(run, maxHr(age ?? DEFAULT_AGE), now, liveBpm(now));
      if (card) showCard('cardio', card);
      else void endCard('cardio');
      return card;
    };
    const follow = () => {
      const card = refresh();
      // With 20 s left the timer fires after 20.3 s, when the next phase can be read. A paused or
      // ended run has no `endsAt`, which ends the chain until the effect runs again.
      if (card?.endsAt !== undefined)
        phaseEnd = setTimeout(follow, card.endsAt - Date.now() + AFTER_PHASE_MS);
    };
    follow();
    // Wraps `refresh` and not `follow`: each call of `follow` would start one more chain of
    // timers.
    const refreshHeartRate = atMostEvery(HEART_RATE_MS, refresh);
    const stop = useHeartRate.subscribe(
      ({ latest }, before) => latest && latest !== before.latest && refreshHeartRate(),
    );
    // The card itself stays up here; after a change of run or age, the next `follow` renews or
    // ends it.
    return () => {
      clearTimeout(phaseEnd);
      stop();
    };
  }, [run, age]);
}
