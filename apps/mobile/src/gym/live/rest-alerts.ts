import { makeQueue } from '@/api/queue';
import { cancelRestAlerts, scheduleRestAlerts } from '@/gym/data';
import type { LiveSession } from '@/gym/session';

import { restLabel } from './session-reading';

/** The rest whose notifications stand, and what they say comes next. */
let scheduled: { endsAt: number; next: string } | undefined;

/** The end of a rest always cancels what was scheduled before it. */
const inTurn = makeQueue();

export function alertAfterRest(endsAt: number, next: string) {
  scheduled = { endsAt, next };
  void inTurn(() => scheduleRestAlerts(endsAt, next));
}

export function dropRestAlerts(): Promise<void> {
  scheduled = undefined;
  return inTurn(cancelRestAlerts);
}

/** The notification names the set that the screen would name, whatever changed during the rest. */
export function keepAlertsTrue(session: LiveSession, before?: LiveSession | null) {
  const { restEndsAt } = session;
  if (!scheduled || restEndsAt !== before?.restEndsAt) return;
  if (restEndsAt !== scheduled.endsAt || restEndsAt <= Date.now()) return;
  const next = restLabel(session);
  if (next !== scheduled.next) alertAfterRest(restEndsAt, next);
}
