/*
 * Builds the page that one friend sees of another, in a single route. It first requires that the
 * friend is visible and the friendship still stands, then reads the friend's sharing settings and
 * gathers posts, week values, streak and food. Figures that depend on these switches are held back
 * as null or undefined, so the app can tell "not shared" from zero.
 */
import { addDaysIso, DAY_MS, type FriendFood, type FriendProfile, sumOf } from '@brovik/shared';
import type { Feature } from '../context';
import { IdParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { sharesWithFriends } from '../you/settings';

const RECENT = 10;
/**
 * As long as the longest month, so the posts read reach back to the first of the current month on
 * any day of it.
 */
const MONTH = 31 * DAY_MS;

/** A friend's page: what they share of their week, and their latest posts. */
export const squadFriend: Feature = (context) => {
  const { app, friends, locks, now, nudges, nutrition, people, posts, records, weeks } = context;

  // Asks nutrition for each day separately; days without an answer are left out, and with none at
  // all the whole section is absent. A day with 0 kcal is kept but counts as not logged.
  function foodOf(id: string): FriendFood | undefined {
    const today = locks.dayOf(id);
    // Seven days, oldest first: index 0 gives today - 6 and index 6 gives today, by the friend's
    // own calendar.
    const days = Array.from({ length: 7 }, (_, index) => addDaysIso(today, index - 6));
    const food = days.flatMap((day) => {
      const eaten = nutrition.forFriends(id, day);
      return eaten ? { day, logged: eaten.kcal > 0, kcal: eaten.kcal, proteinG: eaten.proteinG } : [];
    });
    return food.length > 0 ? { days: food } : undefined;
  }

  app.get(
    '/v2/squad/friends/:id',
    { schema: { params: IdParams } },
    ({ userId, params: { id } }): FriendProfile => {
      const user = people.see(userId, id);
      const friendship = friends.of(userId).find(({ friendUserId }) => friendUserId === id);
      if (!user || !friendship) throw new Refusal(404, "You two aren't friends anymore.");
      const shares = {
        workouts: sharesWithFriends(records, id, 'workouts'),
        lockIns: sharesWithFriends(records, id, 'lockIns'),
        cardio: sharesWithFriends(records, id, 'cardio'),
        meals: sharesWithFriends(records, id, 'meals'),
      };
      const recent = posts.of(userId, id, now() - MONTH);
      // The first seven characters of an ISO day are its year and month. Posts from the end of the
      // previous month are in recent too, and this prefix keeps them out of the count.
      const month = locks.dayOf(id).slice(0, 7);
      // A record post without a number counts as one, so posts with 3 and with no number add up to
      // 4.
      const newRecords = sumOf(
        recent.filter(
          ({ kind, createdAt }) => kind === 'pr' && locks.dayOf(id, Date.parse(createdAt)).startsWith(month),
        ),
        ({ summary: { prs } }) => (typeof prs === 'number' ? prs : 1),
      );
      // The week starts on the viewer's Monday, although the values are the friend's.
      const monday = weeks.monday(userId);
      const ofWeek = (metric: 'verified' | 'focus') =>
        shares.lockIns ? weeks.value(id, metric, monday) : null;
      return {
        user,
        friendsSince: friendship.createdAt,
        lockedNow: nudges.isLocked(id),
        streakDays: weeks.shares(id, 'streak') ? weeks.streak(id) : 0,
        ping: nudges.pingState(userId, id, 'friend'),
        verifiedThisWeek: ofWeek('verified'),
        lockedMinutesWeek: ofWeek('focus'),
        prsThisMonth: shares.workouts ? newRecords : null,
        workoutStats: shares.workouts ? weeks.lifting(id) : undefined,
        food: foodOf(id),
        recent: recent.slice(0, RECENT).map((post) => ({ post })),
        shares,
      };
    },
  );
};
