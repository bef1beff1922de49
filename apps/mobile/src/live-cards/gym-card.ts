/*
 * Shows a card for the place whose apps are blocked now, and for the gym also the workout of the
 * day. `followPlaces` finds the place, reads the arrival time and the day's plan, and hands them
 * to `gymCard`. It does so again when the app comes to the front, when a workout begins or ends,
 * and when the day's pick changes. During a workout this card gives way. As these steps are
 * asynchronous, a counter lets only the latest pass act.
 */
import { clockLabel, counted, type GymProgramState, type GymWorkout, localDay } from '@brovik/shared';
import { useEffect } from 'react';

import { arrivedKey, GYM_ID, type Place } from '@/focus/places/place';
import { isPlaceBlocking } from '@/focus/places/place-blocks';
import { load, placeList, placesSupported } from '@/focus/places/place-list';
import { useCardioRun } from '@/gym/cardio/run-store';
import { gymLifts, useGymData } from '@/gym/data';
import { useLive } from '@/gym/live/live-store';
import { templateMinutes, todayPlan } from '@/gym/session';
import { useTodayPick } from '@/gym/today/today-pick';
import { pickedDay } from '@/gym/today/today-view';
import { endCard, type LiveCard, showCard } from '@/native/live-cards';
import { onForeground } from '@/native/on-foreground';
import { readStored, writeStored } from '@/store/device-storage';

export type GymDay = {
  program?: GymProgramState;
  /** The lifting workouts, newest first. */
  lifts: readonly GymWorkout[];
  /**
   * What the user chose in place of the planned workout, and for which day.
   */
  pick: { day?: string; templateId?: string };
  today: string;
};

/** What the gym's card leads to: the workout of the day, unless one was done. */
function todaysWorkout({ program, lifts, pick, today }: GymDay): Partial<LiveCard> & Pick<LiveCard, 'url'> {
  const plan = todayPlan(program, lifts, today);
  // Once a lift is dated today, the card leads to the gym's own page and offers no start button.
  if (!plan || lifts.some(({ date }) => date === today)) return { url: '/gym' };
  // A pick that holds for today goes before the template of the plan.
  const day = pickedDay(program, pick, today) ?? plan.template;
  return {
    url: `/gym/preview?templateId=${encodeURIComponent(day.id)}`,
    linePrefix: 'Today: ',
    lineStrong: day.name,
    lineMuted: `${counted(day.exercises.length, 'lift')}, about ${templateMinutes(day)} min`,
    buttons: ['start'],
    startLabel: `Start ${day.name}`,
  };
}

/** The place whose apps are blocked now; `day` for the gym alone. */
export function gymCard({ id, name, apps }: Place, arrivedAt: number, day?: GymDay): LiveCard {
  const isGym = id === GYM_ID;
  return {
    kind: 'gym',
    title: isGym ? 'At the gym' : `At ${name}`,
    badge: `since ${clockLabel(arrivedAt)}`,
    startedAt: arrivedAt,
    sideTop: 'Blocked till you leave',
    sideStrong: counted(apps, 'app'),
    compactLabel: isGym ? 'Gym' : name,
    ...(day ? todaysWorkout(day) : { url: '/lock' }),
  };
}

async function arrivalAt(placeId: string): Promise<number> {
  // A missing entry gives 0 or NaN, and neither is above 0. The present moment is then stored, so
  // later refreshes keep the same `since` instead of moving it on.
  const stored = Number(await readStored(arrivedKey(placeId)));
  if (stored > 0) return stored;
  const now = Date.now();
  await writeStored(arrivedKey(placeId), String(now));
  return now;
}

async function blockingPlace(places: readonly Place[]): Promise<Place | undefined> {
  // Only places that are switched on and have a spot are asked about.
  const watched = places.filter(({ enabled, spot }) => enabled && spot);
  const blocking = await Promise.all(watched.map(({ id }) => isPlaceBlocking(id)));
  // The answers keep the order of `watched`, so the index pairs them. If several places block, the
  // first in the list wins.
  return watched.find((_, index) => blocking[index]);
}

async function gymDay(): Promise<GymDay> {
  const { loaded, refresh } = useGymData.getState();
  if (!loaded) await refresh();
  // Read a second time because the state taken above dates from before the refresh.
  const { program } = useGymData.getState();
  return { program, lifts: gymLifts(), pick: useTodayPick.getState(), today: localDay() };
}

/** Keeps the card of the place true. Answers how to stop that. */
function followPlaces(places: readonly Place[]): () => void {
  /** Only the newest one may act. */
  let refreshes = 0;
  async function refresh() {
    refreshes += 1;
    // If a second refresh begins while the first one waits, the counter is 2 and the first still
    // holds 1, so the first gives up.
    const mine = refreshes;
    const place = await blockingPlace(places);
    // Awaited before the session is read, or a workout that it brings in would be taken for none.
    await useLive.getState().hydrate();
    if (mine !== refreshes) return;
    const isTraining =
      useLive.getState().session !== null || useCardioRun.getState().run?.startedAt !== undefined;
    if (!place || isTraining) return void endCard('gym');
    const day = place.id === GYM_ID ? await gymDay() : undefined;
    const card = gymCard(place, await arrivalAt(place.id), day);
    // Asked again, since reading the day and the arrival leaves time for a newer refresh or a
    // stop.
    if (mine === refreshes) showCard('gym', card);
  }
  void refresh();
  // The double negations compare only whether a workout is there. Ticking off a set changes the
  // session but not that, so it causes no refresh.
  const stops = [
    onForeground(refresh),
    useLive.subscribe(({ session }, before) => !session !== !before.session && void refresh()),
    useCardioRun.subscribe(({ run }, before) => !run?.startedAt !== !before.run?.startedAt && void refresh()),
    useTodayPick.subscribe(() => void refresh()),
  ];
  return () => {
    // Makes a refresh that is still waiting out of date, so it can't bring up a card after the
    // stop.
    refreshes += 1;
    for (const stop of stops) stop();
  };
}

export function useGymCard() {
  const { places, loaded } = placeList();
  useEffect(() => {
    if (!placesSupported()) return;
    // The returned stop runs before the effect does again, so a changed list never has two
    // followers. Until the list is loaded, the call below fetches it, and the change of `loaded`
    // brings the effect back here.
    if (loaded) return followPlaces(places);
    void load();
  }, [places, loaded]);
}
