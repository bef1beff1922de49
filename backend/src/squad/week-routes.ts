/*
 * Answers requests about the last seven days, the weekly board, who is locked in at the moment,
 * pings and screen time asks. The reading routes collect the ids of the viewer and friends, or of
 * a group's members, and turn each into a row through `people.see`, leaving out whoever it finds
 * nobody for. The figures come from `weeks`, and what somebody shares decides which of them others
 * get. The two routes that push a friend check the friendship first, then what `nudges` remembers,
 * and only then mark the push and notify.
 */
import {
  type BoardEntry,
  type BoardMetric,
  BoardMetricSchema,
  type BoardResult,
  type Done,
  type LockedNowResult,
  PingRequestSchema,
  type ScreenTimeAsksResult,
  type UserRelation,
  type WeekStats,
  type WeekStatsEntry,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { IdParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { sharesWithFriends } from '../you/settings';

/**
 * A relation that isn't listed here falls to 'none' in `weekRow`.
 */
const FRIENDSHIP: Partial<Record<UserRelation, WeekStatsEntry['friendship']>> = {
  requested: 'sent',
  incoming: 'incoming',
};

/** How friends and squads do this week, and how they push each other. */
export const squadWeek: Feature = (context) => {
  const { app, friends, groups, notifications, nudges, people, records, weeks } = context;
  const friendIds = (userId: string) => friends.of(userId).map(({ friendUserId }) => friendUserId);

  // Both pushing routes run this before they mark or send anything, so a request about somebody
  // who is no friend ends in 404 and leaves nothing behind.
  function friendOf(userId: string, friendId: string) {
    const friend = people.see(userId, friendId);
    if (!friend?.friend) throw new Refusal(404, "You two aren't friends anymore.");
    return friend;
  }

  /** A figure that isn't shared is null. */
  function weekRow(viewerId: string, id: string): WeekStatsEntry[] {
    const user = people.see(viewerId, id);
    // An empty list, so that `flatMap` leaves the person out instead of sending a row without a
    // user.
    if (!user) return [];
    const own = viewerId === id;
    const relation = friends.relation(viewerId, id);
    const shares = (what: 'lockIns' | 'workouts' | 'screenTime') =>
      own || sharesWithFriends(records, id, what);
    const screen = shares('screenTime') ? weeks.screenTime(id) : { today: null, week: null };
    // A week that is null can mean not shared or not counted. Only the second can be asked for,
    // hence `shares` is checked again beside it.
    const canBeAsked = relation === 'friend' && shares('screenTime') && screen.week === null;
    const week = weeks.lastSevenDays(id, own);
    return [
      {
        user,
        lockIns: shares('lockIns') ? week.lockIns : null,
        workouts: shares('workouts') ? week.workouts : null,
        today: { screenMinutes: screen.today },
        screenMinutes7d: screen.week,
        // Null has the phone ask every few seconds, so only where today's is about to come.
        ...(own && screen.week !== null && { screenMinutes: screen.today }),
        ...(canBeAsked && { screenAsk: nudges.wasAsked(viewerId, id) ? 'sent' : 'ready' }),
        ping: nudges.pingState(viewerId, id, relation),
        ...(!own && relation !== 'friend' && { friendship: FRIENDSHIP[relation] ?? 'none' }),
      },
    ];
  }

  app.get(
    '/v2/squad/stats',
    { schema: { querystring: z.object({ group: z.string().optional() }) } },
    ({ userId, query }): WeekStats => {
      if (!query.group) {
        return { entries: [userId, ...friendIds(userId)].flatMap((id) => weekRow(userId, id)) };
      }
      const group = groups.ofMember(userId, query.group);
      return {
        entries: group.members.flatMap((member) => weekRow(userId, member.userId)),
        group: group.id,
        invited: group.invites.flatMap((invite) => people.see(userId, invite.userId) ?? []),
      };
    },
  );

  function board(userId: string, metric: BoardMetric): BoardEntry[] {
    const monday = weeks.monday(userId);
    const rows = [userId, ...friendIds(userId)].flatMap((id) => {
      const user = people.see(userId, id);
      if (!user) return [];
      const own = id === userId;
      // The viewer's own row is never hidden, whatever they share with friends.
      const hidden = !own && !weeks.shares(id, metric);
      // The 0 only fills the place; `hidden` tells it from a real 0.
      return { user, hidden, value: hidden ? 0 : weeks.value(id, metric, monday, own) };
    });
    const shown = rows.filter(({ hidden }) => !hidden).sort((a, b) => b.value - a.value);
    // Hidden rows come last and take their position as rank. Values 50, 30, 30 and one hidden row
    // give the ranks 1, 2, 2 and 4, since `findIndex` stops at the first equal value.
    return [...shown, ...rows.filter(({ hidden }) => hidden)].map((row, index) => ({
      ...row,
      // Equal values share a place.
      rank: row.hidden ? index + 1 : shown.findIndex(({ value }) => value === row.value) + 1,
    }));
  }

  app.get(
    '/v2/squad/board',
    { schema: { querystring: z.object({ metric: BoardMetricSchema.default('verified') }) } },
    ({ userId, query: { metric } }): BoardResult => ({
      metric,
      resetsInDays: weeks.daysLeft(userId),
      entries: board(userId, metric),
    }),
  );

  app.get(
    '/v2/squad/locked-now',
    ({ userId }): LockedNowResult => ({
      friends: friendIds(userId)
        .filter(nudges.isLocked)
        .flatMap((id) => people.see(userId, id) ?? [])
        .map(({ name }) => ({ name, initials: initialsOf(name) })),
    }),
  );

  app.post(
    '/v2/squad/friends/:id/ping',
    { schema: { params: IdParams, body: PingRequestSchema } },
    ({ userId, params, body }): Done => {
      friendOf(userId, params.id);
      // The relation can be given as 'friend' because `friendOf` has thrown for anyone else.
      const state = nudges.pingState(userId, params.id, 'friend');
      if (state === 'locked') throw new Refusal(409, 'Your friend is locked in right now.', { ping: state });
      if (state !== 'ready') throw new Refusal(409, "You can't ping this friend again today.");
      nudges.markPing(userId, params.id);
      // An anonymous ping is still marked under its sender; only the notification leaves the actor
      // out.
      notifications.tell(params.id, {
        kind: 'lock_in_ping',
        actorId: body.anonymous ? undefined : userId,
      });
      return {};
    },
  );

  app.post(
    '/v2/squad/friends/:id/screen-time-ask',
    { schema: { params: IdParams } },
    ({ userId, params }): Done => {
      friendOf(userId, params.id);
      // A repeated ask succeeds without a second notification.
      if (nudges.wasAsked(userId, params.id)) return {};
      nudges.ask(userId, params.id);
      notifications.tell(params.id, { kind: 'screen_time_ask', actorId: userId });
      return {};
    },
  );
  app.get(
    '/v2/squad/screen-time-asks',
    ({ userId }): ScreenTimeAsksResult => ({
      askers: nudges
        .askers(userId)
        .flatMap((id) => people.see(userId, id) ?? [])
        .filter(({ friend }) => friend),
    }),
  );
  app.post('/v2/squad/screen-time-asks/answer', ({ userId }): Done => {
    nudges.answerAsks(userId);
    return {};
  });
};

const initialsOf = (name: string) =>
  name
    .replace(/^@/, '')
    .split(/\s+/)
    .slice(0, 2)
    .map((word) => word.charAt(0).toUpperCase())
    .join('');
