/*
 * Writes what one person did into the backend's records as if it had ended at a chosen moment. A
 * caller takes the clock and the context from atAnyTime, sets clock.now, and then calls methods of
 * lifeOf on that context, which read the clock anew at each call. Lock-ins, workouts, tasks and
 * runs get their start by counting their length back from that moment. Where a photo is filed
 * under the id of its post or workout, that record is made first. The returned id lets the caller
 * add reactions and replies to the post.
 */
import { readFileSync } from 'node:fs';
import { addDaysIso, type FuelSlot, type GymExerciseLog, localDay, MINUTE_MS, tlKeyOf } from '@brovik/shared';
import type { Context } from '../context';
import { finish } from '../lock/history';
import { startLockIn } from '../lock/lock-ins';
import { createLocks } from '../lock/locks';
import { createMealPosts } from '../nutrition/meal-posts';
import { createNutrition } from '../nutrition/nutrition';
import { lockPostId } from '../squad/lock-posts';
import { createNotifications } from '../squad/notifications';
import { checkinPhoto, liftPhoto, shapesOf, taskPhoto } from '../squad/post-photos';
import { createPosts } from '../squad/posts';
import { withoutGaps } from '../squad/stored-posts';
import { createTalk } from '../squad/talk';
import { iso } from '../time';
import { filmFile } from '../timelapse/timelapses';
import { workoutLog } from '../workouts/workout-log';

/**
 * Goes with film.mp4, the one film that every filmed lock-in gets, so it doesn't depend on the
 * minutes locked in.
 */
const FILM_SEC = 6;
const GYM = { lat: 40.73, lng: -73.99 };

/**
 * Resolved against this module and not the working directory, so the pictures folder has to stay
 * beside it. The read is synchronous and throws if the picture isn't there.
 */
export const picture = (name: string): Uint8Array =>
  readFileSync(new URL(`./pictures/${name}`, import.meta.url));

/** The backend's features with a clock that can stand at any moment. */
export function atAnyTime(context: Context) {
  // Everything built below shares this object through now, so setting clock.now moves all of it at
  // once. It must be changed in place: a copy of the object would move nothing.
  const clock = { now: context.now() };
  const now = () => clock.now;
  // The records are the given context's own, so what happens at another moment still lands in the
  // same store. Timelapses, wake-ups and people are handed on as they came, without this clock.
  const { records, computers, friends, timelapses, wakeUps, people } = context;
  const locks = createLocks(records, computers, now);
  const posts = createPosts(records, friends, locks, timelapses, wakeUps, now);
  const notifications = createNotifications(records, now);
  const talk = createTalk(records, posts, people, notifications, now);
  // The features built above come after the spread and so replace the given context's own. One
  // that is left out here would keep the clock it was made with.
  const then = {
    ...context,
    now,
    locks,
    posts,
    talk,
    notifications,
    nutrition: createNutrition(records, now),
  };
  return { clock, context: then };
}

/**
 * The third number repeats a set: [135, 5, 3] is three sets of 135 lb for 5 reps, and [135, 5] is
 * a single one.
 */
type Sets = [weightLb: number, reps: number, times?: number][];
const setsOf = (sets: Sets): GymExerciseLog['sets'] =>
  sets.flatMap(([weightLb, reps, times = 1]) => Array.from({ length: times }, () => ({ weightLb, reps })));

export type Life = ReturnType<typeof lifeOf>;

/** What somebody does that ends at the moment on the clock. Each answers the id of the post that friends see. */
export function lifeOf(context: Context, userId: string) {
  const { files, locks, now, nutrition, posts, timelapses } = context;
  // A function and not a value, because the clock may be moved between two calls on the same life.
  const today = () => localDay(new Date(now()));

  return {
    lockIn(
      minutes: number,
      {
        title,
        block,
        film,
        ended,
      }: { title: string; block?: boolean; film?: string; ended?: 'timer' | 'emergency' },
    ) {
      // With the clock at 10:00 and 50 minutes, the lock-in starts at 9:10 and finishes at 10:00.
      const end = now();
      const start = end - minutes * MINUTE_MS;
      // The shared clock already stands at the end, so the start goes through locks of its own,
      // fixed at the earlier moment. Both work on the same records, which is how the finish below
      // finds the lock-in begun here.
      const at = (moment: number) => createLocks(context.records, context.computers, () => moment);
      at(start).change(userId, (lock, when) =>
        startLockIn(lock, when, { source: 'phone', anytime: true, title }),
      );
      // A block overrides ended. With neither given, endedBy is undefined.
      locks.change(userId, (lock, when) =>
        finish(lock, when, block ? { endedBy: 'verav', verifiedEnd: true } : { endedBy: ended }),
      );
      // The key comes from the start, not the end. The film's files, the timelapse and the
      // returned post id all hang on it, so they must use the same start.
      const tl = tlKeyOf(iso(start));
      if (film) {
        timelapses.start(userId, tl, iso(start), 'mac');
        files.save(userId, filmFile(tl, 'mac', 'mp4'), picture('film.mp4'));
        files.save(userId, filmFile(tl, 'mac', 'jpg'), picture('film.jpg'));
        timelapses.addVideo(userId, tl, 'mac', FILM_SEC);
        timelapses.addPoster(userId, tl, 'mac');
        timelapses.post(userId, tl, film);
      }
      return lockPostId(tl);
    },

    lift(
      title: string,
      durationMin: number,
      lifts: Record<string, Sets>,
      { photos = [], caption, cardio }: { photos?: string[]; caption?: string; cardio?: boolean } = {},
    ) {
      // Takes the workout's end from the clock and its start from durationMin, then looks up the
      // post by the workout's own id.
      const { id } = workoutLog(context).save(userId, {
        date: today(),
        title,
        caption,
        durationMin,
        startedAt: iso(now() - durationMin * MINUTE_MS),
        endedAt: iso(now()),
        private: false,
        // They all go to the same gym: who is there at the same time lifts together.
        spots: [GYM],
        exercises: Object.entries(lifts).map(([name, sets]) => ({ name, sets: setsOf(sets) })),
        ...(cardio && {
          cardio: [
            { name: 'Rowing', type: 'row', placement: 'finisher', minutes: 12, distanceMi: 1.6, avgHr: 148 },
          ],
        }),
      });
      // Without a stored post or without photos the workout stays as saved, and its id is returned
      // all the same.
      const post = posts.stored(userId, id);
      if (post && photos.length > 0) {
        const jpegs = photos.map((name) => picture(`${name}.jpg`));
        // Two photos become shot0x and shot1x. The same ids name the files and, joined by a comma,
        // go into the summary, so the two must stay in step.
        const ids = jpegs.map((_, index) => `shot${index}x`);
        for (const [index, jpeg] of jpegs.entries())
          files.save(userId, liftPhoto(id, ids[index] ?? ''), jpeg);
        const shapes = shapesOf(...jpegs);
        posts.change({ ...post, summary: { ...post.summary, photo: true, photos: ids.join(), shapes } });
      }
      return id;
    },

    eat(
      name: string,
      slot: FuelSlot,
      [kcal, proteinG, carbsG, fatG]: [number, number, number, number],
      { photo, items = [] }: { photo?: string; items?: [name: string, kcal: number][] },
    ) {
      // The meal is logged before its post, since the post is made from it. Once the post exists,
      // its id is written back to the meal to tie them together. The items carry calories only,
      // their other amounts being zero.
      const meal = nutrition.logMeal(userId, {
        date: today(),
        slot,
        name,
        kcal,
        proteinG,
        carbsG,
        fatG,
        source: 'custom',
        items: items.map(([food, foodKcal]) => ({
          name: food,
          kcal: foodKcal,
          proteinG: 0,
          carbsG: 0,
          fatG: 0,
        })),
      });
      const mealPosts = createMealPosts(context);
      const postId = photo
        ? mealPosts.withPhoto(userId, meal, picture(`${photo}.jpg`))
        : mealPosts.plain(userId, meal);
      nutrition.changeMeal({ ...meal, postId });
      return postId;
    },

    task(title: string, minutes: number, photo: string) {
      const jpeg = picture(`${photo}.jpg`);
      // The post comes first because the photo is filed under its id.
      const { id } = posts.add(userId, {
        kind: 'task',
        summary: {
          title,
          status: 'done',
          startedAt: iso(now() - minutes * MINUTE_MS),
          doneAt: iso(now()),
          minutes,
          photo: true,
          shapes: shapesOf(jpeg),
        },
      });
      files.save(userId, taskPhoto(id), jpeg);
      return id;
    },

    /** Begins something that isn't done yet. */
    workOn: (title: string) =>
      posts.add(userId, { kind: 'task', summary: { title, status: 'doing', startedAt: iso(now()) } }).id,

    wakeUp(alarmMin: number, late: number | 'missed') {
      // When missed, late is the word itself and serves as endedBy, while the two times stay
      // undefined. An alarm at 390 with late 5 gives upAtMin 395.
      const isUp = late !== 'missed';
      const summary = withoutGaps({
        alarmMin,
        upAtMin: isUp ? alarmMin + late : undefined,
        lateMin: isUp ? late : undefined,
        endedBy: isUp ? 'verav' : late,
      });
      return posts.add(userId, { kind: 'alarm', summary }).id;
    },

    run: (title: string, distanceMi: number, durationMin: number) =>
      workoutLog(context).save(userId, {
        date: today(),
        title,
        activity: 'running',
        source: 'strava',
        distanceMi,
        durationMin,
        startedAt: iso(now() - durationMin * MINUTE_MS),
        endedAt: iso(now()),
        exercises: [],
      }).id,

    cook: (title: string, meals: number, durationMin: number) =>
      posts.add(userId, { kind: 'prep', summary: { title, meals, durationMin } }).id,

    scan(overall: number, change: number, gains: string) {
      // Added with an empty summary, because the summary has to name the post's own id as scanId.
      // It is filled in right after by changing the post.
      const { id, ...post } = posts.add(userId, { kind: 'checkin', summary: {} });
      const summary = withoutGaps({
        photos: true,
        scanId: id,
        poses: 'front|back',
        overall,
        change,
        since: addDaysIso(today(), -7),
        gains,
      });
      posts.change({ ...post, id, summary });
      // The same two poses as in the summary's poses; a pose added to one needs its picture and
      // its place in the other.
      for (const pose of ['front', 'back'] as const) {
        files.save(userId, checkinPhoto(id, pose), picture(`scan-${pose}.jpg`));
      }
      return id;
    },
  };
}
