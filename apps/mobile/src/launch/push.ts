/*
 * Turns a notification's loose data into checked fields, then into the route that a tap opens.
 * `readPush` has to come first, as `tapHref` checks nothing by itself.
 */
import { ringingHref } from '@/focus/alarms/hrefs';
import type { NotificationData } from '@/native/notifications';

/** What a push notification says about itself. */
export interface PushData {
  alarmId?: string;
  type?: 'lock' | 'squad_activity' | 'squad_live' | 'squad_invite';
  /** A screen of the app. */
  route?: string;
}

const TYPES: readonly unknown[] = ['lock', 'squad_activity', 'squad_live', 'squad_invite'];

/**
 * An empty string counts as missing.
 */
const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

export function readPush({ alarmId, type, route }: NotificationData): PushData {
  const path = textOf(route);
  return {
    alarmId: textOf(alarmId),
    type: TYPES.includes(type) ? (type as PushData['type']) : undefined,
    route: path?.startsWith('/') ? path : undefined,
  };
}

/** Where a tap on the notification leads. */
export function tapHref({ alarmId, type, route }: PushData): string {
  // The order decides: with `squad_invite` and an alarm id the squad wins, and an alarm id wins
  // over a route.
  if (type === 'squad_live' || type === 'squad_invite') return '/squad';
  if (alarmId) return ringingHref(alarmId);
  return route ?? '/lock';
}
