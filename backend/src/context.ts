/*
 * Defines what is handed to every feature: one set of stores and services, from which the feature
 * adds its routes to `app`. The imports are types only and vanish at run time, so modules that
 * import `Feature` from here make no import cycle.
 */
import type { Computers } from './computers/computers';
import type { Friends } from './friends/friends';
import type { App } from './http/app';
import type { Locks } from './lock/locks';
import type { Nutrition } from './nutrition/nutrition';
import type { Accounts } from './session/accounts';
import type { ComputerLinks } from './session/computer-links';
import type { PhoneCodes } from './session/phone-codes';
import type { CheckSession } from './session/require-session';
import type { Tokens } from './session/tokens';
import type { Settings } from './settings';
import type { Groups } from './squad/groups';
import type { Notifications } from './squad/notifications';
import type { Nudges } from './squad/nudges';
import type { People } from './squad/people';
import type { Posts } from './squad/posts';
import type { Talk } from './squad/talk';
import type { WakeUps } from './squad/wake-ups';
import type { Weeks } from './squad/week';
import type { Files } from './store/files';
import type { Names } from './store/names';
import type { Records } from './store/records';
import type { Timelapses } from './timelapse/timelapses';

/** What features work with. What only one of them needs it makes itself. */
export interface Context {
  app: App;
  /**
   * Records are kept per user: `of(userId)` comes before reading or writing.
   */
  records: Records;
  names: Names;
  files: Files;
  tokens: Tokens;
  /**
   * `profile(userId)` can be undefined, so callers have to allow for a user without one.
   */
  accounts: Accounts;
  phoneCodes: PhoneCodes;
  /**
   * Remembers at most two computers per user, and writes an unchanged visit at most once a minute.
   */
  computers: Computers;
  computerLinks: ComputerLinks;
  checkSession: CheckSession;
  /**
   * `change` takes a function from the lock before to the lock after.
   */
  locks: Locks;
  friends: Friends;
  people: People;
  notifications: Notifications;
  timelapses: Timelapses;
  posts: Posts;
  talk: Talk;
  groups: Groups;
  nudges: Nudges;
  weeks: Weeks;
  nutrition: Nutrition;
  wakeUps: WakeUps;
  settings: Settings;
  /** Milliseconds since 1970. */
  now: () => number;
  /** Tells whoever started the backend. */
  print: (line: string) => void;
}

/** Adds the routes of one feature. */
export type Feature = (context: Context) => void;
