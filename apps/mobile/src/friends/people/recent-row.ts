/*
 * Turns a feed post into one row with an icon, a label and a line of details joined by `dotted`.
 * Day, title and length are worked out once at the top, then a switch on the kind of post picks
 * what to show. Details missing from the summary are left out of the line rather than shown empty.
 */
import {
  counted,
  dotted,
  type FeedPost,
  fmtMiles,
  type MassUnit,
  minutesLabel,
  type PostField,
  tookLabel,
} from '@brovik/shared';

import { wholeMass } from '@/store/mass';
import type { IconName } from '@/ui';

import { commas, dayLabel, hm } from '../feed/labels';
import {
  deletedLock,
  earlierDay,
  liveLock,
  sleptThrough,
  summaryNum,
  summaryStr,
} from '../feed/post-summary';
import { type LockEnding, lockEnding, postTitle, wakeLate } from '../feed/post-texts';

export interface RecentRow {
  icon: IconName;
  label: string;
  sub: string;
  /**
   * Set only for lock-ins and alarms.
   */
  ending?: LockEnding;
}

/** A post in one row, as a friend's page lists the latest. */
export function recentRow(post: FeedPost, unit: MassUnit): RecentRow {
  // An earlier day named by the post wins, then the time it was done, then the time it was posted.
  const day = earlierDay(post) ?? dayLabel(summaryStr(post, 'doneAt') ?? post.createdAt);
  // Formats a number from the summary if there is one. It compares with undefined, so a 0 is still
  // shown.
  const figure = (key: PostField, text: (value: number) => string) => {
    const value = summaryNum(post, key);
    return value === undefined ? undefined : text(value);
  };
  const title = summaryStr(post, 'title') ?? postTitle(post);
  const length = figure('durationMin', minutesLabel);

  switch (post.kind) {
    case 'lock_session':
    case 'verified_lockin': {
      // The order matters: a live lock has no final length yet, and a deleted one is told as such
      // even though it has minutes.
      const label = liveLock(post)
        ? 'Locked in now'
        : deletedLock(post)
          ? 'Deleted Brovik'
          : `Lock-in · ${tookLabel(summaryNum(post, 'minutes') ?? 0)}`;
      const mode = summaryStr(post, 'modeName');
      return { icon: 'verav', label, sub: dotted(day, mode), ending: lockEnding(post) };
    }
    case 'alarm': {
      const ending = lockEnding(post);
      // Settled first, because such a post has no time of getting up to tell and names the alarm
      // instead: 420 reads "7:00 am alarm".
      if (sleptThrough(post)) {
        const alarm = figure('alarmMin', (minute) => `${hm(minute)} alarm`);
        return { icon: 'alarmZ', label: 'Slept through', sub: dotted(day, alarm), ending };
      }
      // Minutes since midnight: 424 is 7 hours and 4 minutes, "Up at 7:04 am".
      const up = figure('upAtMin', (minute) => `Up at ${hm(minute)}`);
      return { icon: 'alarm', label: up ?? 'Wake-up', sub: dotted(day, wakeLate(post)), ending };
    }
    case 'task':
      return { icon: 'check', label: title, sub: dotted(day, postTitle(post)) };
    // The slot appears in the details even when it is the label too, as in "Lunch" above "Today ·
    // Lunch · 1,200 kcal".
    case 'meal': {
      const kcal = figure('kcal', (value) => `${commas(value)} kcal`);
      return { icon: 'utensils', label: title, sub: dotted(day, postTitle(post), kcal) };
    }
    case 'checkin': {
      const overall = figure('overall', (value) => `${value} overall`);
      return { icon: 'scan', label: postTitle(post), sub: dotted(day, overall) };
    }
    case 'run': {
      const distance = figure('distanceMi', fmtMiles);
      return { icon: 'activity', label: postTitle(post), sub: dotted(day, distance, length) };
    }
    case 'prep': {
      const meals = figure('meals', (count) => counted(count, 'meal'));
      // The number of meals takes the place of the day, which is shown only when that number is
      // missing.
      return { icon: 'chef', label: postTitle(post), sub: dotted(meals ?? day, length) };
    }
    default: {
      // Fails to compile if a new kind of post is added without a case above.
      post.kind satisfies 'workout' | 'pr';
      const volume = summaryNum(post, 'volumeLb');
      // A volume of 0 says nothing about a workout, so it is dropped like a missing one.
      const load = !!volume && `${commas(wholeMass(volume, unit))} ${unit}`;
      return {
        icon: post.kind === 'pr' ? 'trophy' : 'dumbbell',
        label: title,
        sub: dotted(day, length, load),
      };
    }
  }
}
