import { api } from '@/api/account';
import { makeQueue } from '@/api/queue';
import { isRefusal } from '@/api/req';

import { sameSession } from './account-change';
import { storedFor } from './owner';

/** An alarm that was stopped here, and of which the backend has yet to hear. */
export type AlarmStop = { alarmId: string; tagId: string; stoppedAt: string };

export const alarmStopsRecord = storedFor<AlarmStop[]>('account', 'brovik.alarmStops');
const MOST = 20;
const LIFETIME_MS = 12 * 60 * 60_000;

/** Each change reads, edits and writes the stored list; in turn, so that none loses another's entry. */
const inTurn = makeQueue();

const fresh = ({ stoppedAt }: AlarmStop) => Date.now() - Date.parse(stoppedAt) <= LIFETIME_MS;

async function loadAlarmStops(): Promise<AlarmStop[]> {
  const stored = await alarmStopsRecord.read();
  return Array.isArray(stored) ? stored.filter(fresh) : [];
}

const change = (edit: (stops: AlarmStop[]) => AlarmStop[]) =>
  inTurn(async () => {
    const stops = edit(await loadAlarmStops());
    await (stops.length > 0 ? alarmStopsRecord.write(stops.slice(-MOST)) : alarmStopsRecord.remove());
  });

export const queueAlarmStop = (stop: AlarmStop) => change((stops) => [...stops, stop]);

const sameStop = (a: AlarmStop) => (b: AlarmStop) =>
  a.alarmId === b.alarmId && a.tagId === b.tagId && a.stoppedAt === b.stoppedAt;

async function replay() {
  const still = sameSession();
  for (const stop of await loadAlarmStops()) {
    if (!still()) return;
    const unanswered = await api.dismissAlarm(stop.alarmId, stop.tagId, stop.stoppedAt).then(
      () => false,
      (error) => !isRefusal(error),
    );
    if (!still()) return;
    if (!unanswered) await change((stops) => stops.filter((one) => !sameStop(stop)(one)));
  }
}

const sending = makeQueue();

/** Sends the stops that wait; what the backend takes or refuses is done with. */
export const sendAlarmStops = (): Promise<void> => sending(replay);
