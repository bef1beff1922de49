/*
 * Gives a browser the same functions as the phone's notifications, each held to the phone's
 * signature by `typeof`, so callers need no branch of their own. Nothing is asked, scheduled or
 * heard.
 */
import type * as Wrapper from './notifications';

/** A page has no notification service: every answer is the neutral one. */
const nothing = () => {};

export const notificationsAvailable: typeof Wrapper.notificationsAvailable = () => false;
export const requestNotificationPermission: typeof Wrapper.requestNotificationPermission = async () => false;
export const hasNotificationPermission: typeof Wrapper.hasNotificationPermission = async () => false;
export const schedule: typeof Wrapper.schedule = async () => null;
export const scheduledIds: typeof Wrapper.scheduledIds = async () => [];
export const cancelScheduled: typeof Wrapper.cancelScheduled = async () => {};
export const getPushToken: typeof Wrapper.getPushToken = async () => null;
export const showSquadPushesInForeground: typeof Wrapper.showSquadPushesInForeground = nothing;
/**
 * The callback is never called, but the answer is still a function, so callers can unsubscribe as
 * on the phone.
 */
export const addNotificationResponseListener: typeof Wrapper.addNotificationResponseListener = () => nothing;
export const addNotificationReceivedListener: typeof Wrapper.addNotificationReceivedListener = () => nothing;
