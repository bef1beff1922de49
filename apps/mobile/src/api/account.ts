/*
 * Gives the rest of the app typed functions for the account backend, so that paths and body shapes
 * stand in one place. Each function of `api` puts its arguments into a path, a query or a body and
 * passes them to one of the request helpers, whose promise it returns. The choice of helper
 * matters: `post` is the plain form, while `postOnce` and `postUnrepeated` are for calls where a
 * repeat makes a difference. Nothing is kept here between calls, and errors are left to the
 * helpers and callers.
 */
import type {
  AlarmEmergencyStopResult,
  AlarmsResult,
  AppleSignInRequest,
  AuditReport,
  AuditResponse,
  AuthSession,
  BrainResponse,
  CalendarConnectRequest,
  CalendarStatusResponse,
  Channel,
  ChannelResult,
  ChatResponse,
  CoachAvatarResponse,
  CoachNameResponse,
  CreateMealPrepRequest,
  CreateWorkoutRequest,
  DeletedResult,
  DeviceLinkResult,
  EmergencyUnlockResult,
  FriendActionResult,
  FriendSummaryResponse,
  FriendsResult,
  HealthResponse,
  IngestText,
  LeaderboardPeriod,
  LeaderboardResult,
  LinkStartResponse,
  LockResult,
  LockToggleRequest,
  LockToggleResult,
  LogMealRequest,
  MatchContactsResult,
  MealPrepListResponse,
  MeResult,
  MessagesResponse,
  NutritionDay,
  NutritionSettings,
  NutritionTrend,
  PairTagResult,
  PhoneStartResponse,
  ProfileResult,
  ReferralResult,
  ReinstalledResult,
  ReportScreenTimeRequest,
  UpdateLockSettings,
  UpdateMealPrepRequest,
  UpdateNutritionSettingsRequest,
  UpdateProfileRequest,
  UpdateWorkoutRequest,
  UpsertAlarmRequest,
  UpsertAlarmResult,
  WaterResponse,
  WorkoutsResponse,
} from '@brovik/shared';

import { del, get, patch, post, postUnrepeated, put, query } from './calls';
import { newRequestId, postOnce } from './post-once';
import { ANY_BROVIK_TAG } from './settings';

/**
 * Ids go into paths through this, so that a character such as "/" can't split a segment: "a/b"
 * becomes "a%2Fb".
 */
const id = encodeURIComponent;

/** Here water is added. */
export const WATER_PATH = '/nutrition/water';

/** For answers that a model thinks about. */
const thinking = { answerMs: 120_000 };

/** A tag to pair; `replace` takes the place of one that is paired already. */
const pairing = (tagId: string, replace?: boolean) => ({ tagId, ...(replace && { replace }) });

/** The account backend: one method for each of its calls. */
export const api = {
  health: () => get<HealthResponse>('/health'),

  // The ways to sign in, renew and recover are all typed to answer with an `AuthSession`, so a
  // caller can handle their results alike.
  authDevice: (deviceId: string, pushToken?: string) =>
    post<AuthSession>('/auth/device', { deviceId, pushToken }),
  authGoogle: (idToken: string) => post<AuthSession>('/auth/google', { idToken }),
  authApple: (request: AppleSignInRequest) => post<AuthSession>('/auth/apple', request),
  // Only the start of a phone sign-in goes through `postUnrepeated`; `phoneVerify`, which brings
  // the code back, is a plain post.
  phoneStart: (phone: string) => postUnrepeated<PhoneStartResponse>('/auth/phone/start', { phone }),
  phoneVerify: (phone: string, code: string) => post<AuthSession>('/auth/phone/verify', { phone, code }),
  renewSession: (token: string) => post<AuthSession>('/auth/renew', { token }),
  // Recovery works with either of two proofs, the device's id or its push token, and each has a
  // path of its own.
  recoverDevice: (deviceId: string) => post<AuthSession>('/auth/device/recover', { deviceId }),
  recoverPush: (pushToken: string) => post<AuthSession>('/auth/push/recover', { pushToken }),
  /** `rings`: wake-up alarms ring on this device. */
  linkRecoveryDevice: (deviceId: string, rings: boolean) =>
    post<DeviceLinkResult>('/auth/device/link', { deviceId, rings }),
  unlinkRecoveryDevice: (deviceId: string) => post('/auth/device/unlink', { deviceId }),
  /** A sign-out that is told without a session. */
  sayGoodbye: (goodbye: { deviceId: string; userId: string }) => post('/auth/device/goodbye', goodbye),
  /** Asked without a session, for an account that was signed in here once, and its check-ins and workouts. */
  findDeleted: (ticket: string, photosOf: string[]) =>
    post<DeletedResult>('/auth/deleted', { ticket, photosOf }),
  startDeviceLink: () => post<LinkStartResponse>('/auth/link/start'),
  // Takes the code of a link that was started elsewhere; `startDeviceLink` is the call that begins
  // one.
  approveDeviceLink: (code: string) => post('/auth/link/device/approve', { code }),

  // Reading and deleting the account share a path and differ only in the HTTP method.
  me: () => get<MeResult>('/me'),
  deleteAccount: () => del('/me'),
  updateProfile: (change: UpdateProfileRequest) => patch<ProfileResult>('/profile', change),
  messages: () => get<MessagesResponse>('/messages'),
  // A message goes through `postOnce`, so keep that if the call changes: a plain post could leave
  // the same message in the chat twice. `thinking` gives the answer up to 120,000 ms, which is two
  // minutes.
  chat: (message: string) => postOnce<ChatResponse>('/chat', { message }, thinking),
  generateAvatar: (selfie: string) => post<CoachAvatarResponse>('/coach/avatar', { selfie }, thinking),
  setCoachName: (name: string) => post('/coach/name', { name }),
  // Uses the path of `setCoachName`, and the body tells the two apart. Here the caller doesn't
  // know the new name beforehand, so the answer is typed.
  rerollCoachName: () => post<CoachNameResponse>('/coach/name', { reroll: true }),
  trackEvent: (event: string, props?: Record<string, unknown>) => post('/events', { event, props }),

  updateChannel: (change: Partial<Channel>) => patch<ChannelResult>('/channel', change),
  // Sends the same body as `phoneVerify`, but answers with the channel and not with a session.
  verifyChannelPhone: (phone: string, code: string) =>
    post<ChannelResult>('/channel/phone/verify', { phone, code }),
  registerPushToken: (token: string) => post('/channel/push-token', { token }),

  getNutritionDay: (day: string) => get<NutritionDay>(`/nutrition/day/${id(day)}`),
  // Like the other calls here that add an entry, this uses `postOnce`, since a repeated plain post
  // could log the meal a second time.
  logMeal: (meal: LogMealRequest) => postOnce('/nutrition/meals', meal),
  deleteMeal: (mealId: string) => del(`/nutrition/meals/${id(mealId)}`),
  // Sends the amount to add and not the day's total: two calls with 8 mean 16 oz, so a request
  // that is sent again must not count as a new one.
  addWater: (date: string, addOz: number) => postOnce<WaterResponse>(WATER_PATH, { date, addOz }),
  // Sends the day's weight itself, so the same request sent again means the same thing. That is
  // why `put` is enough, unlike for water.
  upsertWeight: (date: string, weightLb: number) => put('/nutrition/weight', { date, weightLb }),
  // Without an argument the trend covers 4 weeks.
  getNutritionTrend: (weeks = 4) => get<NutritionTrend>(`/nutrition/trend${query({ weeks })}`),
  getNutritionSettings: () => get<NutritionSettings>('/nutrition/settings'),
  updateNutritionSettings: (change: UpdateNutritionSettingsRequest) => put('/nutrition/settings', change),
  listMealPreps: () => get<MealPrepListResponse>('/nutrition/prep'),
  createMealPrep: (prep: CreateMealPrepRequest) => postOnce('/nutrition/prep', prep),
  // The id goes into the path and only the changes into the body; `updateWorkout` does the same.
  updateMealPrep: (prepId: string, change: UpdateMealPrepRequest) =>
    patch(`/nutrition/prep/${id(prepId)}`, change),
  deleteMealPrep: (prepId: string) => del(`/nutrition/prep/${id(prepId)}`),
  // The prep is named in the path, and the body says for which day it is eaten.
  eatMealPrep: (prepId: string, date: string) => postOnce(`/nutrition/prep/${id(prepId)}/eat`, { date }),
  // Either end of the range may be left out, and it then reaches `query` as undefined.
  listWorkouts: (from?: string, to?: string) => get<WorkoutsResponse>(`/workouts${query({ from, to })}`),
  createWorkout: (workout: CreateWorkoutRequest) => postOnce('/workouts', workout),
  updateWorkout: (workoutId: string, change: UpdateWorkoutRequest) =>
    patch(`/workouts/${id(workoutId)}`, change),
  deleteWorkout: (workoutId: string) => del(`/workouts/${id(workoutId)}`),

  getLock: () => get<LockResult>('/lock'),
  updateLock: (change: UpdateLockSettings) => patch<LockResult>('/lock/settings', change),
  /** `offline`: when it began or was ended, if that was without a connection. */
  toggleLock: (
    locked: boolean,
    tagId?: string,
    anytime?: boolean,
    offline?: Pick<LockToggleRequest, 'startedAt' | 'endedAt'>,
  ) =>
    post<LockToggleResult>('/lock/toggle', {
      // A second end would end the routine that holds after the lock-in.
      requestId: newRequestId(),
      locked,
      ...(tagId && { tagId, anyTag: ANY_BROVIK_TAG }),
      ...(anytime && { anytime }),
      ...offline,
    }),
  // Emergency unlocks are limited in number, so this goes through `postOnce`: a request sent again
  // shouldn't use up another.
  emergencyUnlock: () => postOnce<EmergencyUnlockResult>('/lock/emergency-unlock'),
  reportReinstall: () => post<ReinstalledResult>('/lock/reinstalled'),
  // `replace` is sent only when it is true: `pairTag('a')` and `pairTag('a', false)` both send
  // just the tag's id.
  pairTag: (tagId: string, replace?: boolean) =>
    post<PairTagResult>('/lock/pair-tag', pairing(tagId, replace)),
  // Answers in the same form as pairing, so a caller can take over the new state without asking
  // again.
  unpairTag: () => del<PairTagResult>('/lock/pair-tag'),

  getAlarm: () => get<AlarmsResult>('/alarm'),
  // An alarm with an id names what is to be changed, so a plain post will do. Without an id the
  // call makes a new alarm, and `postOnce` guards against a second one. Both go to the same path.
  upsertAlarm: (alarm: UpsertAlarmRequest) =>
    (alarm.id ? post : postOnce)<UpsertAlarmResult>('/alarm', alarm),
  deleteAlarm: (alarmId: string) => del<AlarmsResult>(`/alarm/${id(alarmId)}`),
  /** It rings on until the answer, or until there is none: then the backend is told later. */
  dismissAlarm: (alarmId: string, tagId: string, stoppedAt?: string) =>
    postUnrepeated(
      '/alarm/dismiss',
      { alarmId, tagId, anyTag: ANY_BROVIK_TAG, stoppedAt },
      { answerMs: 5000 },
    ),
  // Unlike `dismissAlarm` this needs no tag, only the alarm's id. Emergency stops are counted too,
  // hence `postOnce`.
  emergencyStopAlarm: (alarmId: string) =>
    postOnce<AlarmEmergencyStopResult>('/alarm/emergency-stop', { alarmId }),
  // The alarm's tag is paired on a path of its own, apart from the lock's, though the body is
  // built by the same helper.
  pairAlarmTag: (tagId: string, replace?: boolean) =>
    post<AlarmsResult>('/alarm/pair-tag', pairing(tagId, replace)),
  unpairAlarmTag: () => del<AlarmsResult>('/alarm/pair-tag'),

  ingestWebsite: (url: string) => post('/brain/ingest/website', { url }),
  ingestText: (document: IngestText) => post('/brain/ingest/text', document),
  getBrain: () => get<BrainResponse>('/brain'),
  getAudit: () => get<AuditResponse>('/audit'),
  // Answers with the same type as `getAudit`, so the started audit can be shown without a second
  // call.
  startAudit: () => post<AuditResponse>('/audit/start'),
  stopAudit: () => post('/audit/stop'),
  auditReport: () => get<AuditReport>('/audit/report'),
  auditReply: (label: string) => postOnce('/audit/reply', { label }),
  auditSleep: () => post('/audit/sleep'),
  auditWake: () => post('/audit/wake'),
  calendarStatus: () => get<CalendarStatusResponse>('/calendar/status'),
  connectCalendar: (request: CalendarConnectRequest) => post('/calendar/connect', request),
  disconnectCalendar: () => del('/calendar'),

  getFriends: () => get<FriendsResult>('/friends'),
  requestFriend: (friendUserId: string) => post<FriendActionResult>('/friends/request', { friendUserId }),
  // Accepting and declining are one call; `accept` decides which it is.
  respondFriend: (fromUserId: string, accept: boolean) => post('/friends/respond', { fromUserId, accept }),
  // The friend's id is encoded into the path, while the optional date goes into the query.
  getFriendSummary: (userId: string, date?: string) =>
    get<FriendSummaryResponse>(`/friends/${id(userId)}/summary${query({ date })}`),
  removeFriend: (userId: string) => del(`/friends/${id(userId)}`),
  // The phone numbers travel in the body, which keeps them out of the URL.
  matchContacts: (phones: string[]) => post<MatchContactsResult>('/friends/match', { phones }),
  getReferral: () => get<ReferralResult>('/referral'),
  reportScreenTime: (report: ReportScreenTimeRequest) => post('/screentime', report),
  getLeaderboard: (period: LeaderboardPeriod) => get<LeaderboardResult>(`/leaderboard${query({ period })}`),
};
