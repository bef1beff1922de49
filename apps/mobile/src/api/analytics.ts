import type { ReactNode } from 'react';

import { api } from './account';

type Props = Record<string, unknown>;

/** Records an event. Only events meant for the backend are sent anywhere. */
export function track(event: string, props: Props = {}, options: { server?: boolean } = {}) {
  if (options.server) api.trackEvent(event, props).catch(() => {});
}

// The places at which an analytics service would be attached.
export function initAnalytics() {}
export function identify(_userId: string, _traits?: Props) {}
export function resetAnalytics() {}
export function screen(_path: string, _props?: Props) {}
export const AnalyticsProvider = ({ children }: { children: ReactNode }) => children;

export function captureError(error: unknown, context?: Props) {
  console.warn('[analytics] error:', error, context ?? '');
}
