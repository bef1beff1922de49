/*
 * Fills the lock side of the account: settings first, then an alarm that uses the saved mode,
 * three past lock-ins and a film of one of them. The ids chosen here return in the addresses,
 * whereas the alarm's id and the film's key come from the backend's answers.
 */
import { type Alarm, type LockMode, tlKeyOf } from '@brovik/shared';
import { type Fill, PHOTO } from './person';

export const fillFocus: Fill = async ({ me, daysAgo }) => {
  const mode: Partial<LockMode> = {
    id: 'deep',
    name: 'Deep work on the very long thesis',
    blockedSites: ['news.example', 'a-site-with-quite-a-long-name.example.com'],
  };
  await me.call('PATCH /lock/settings', {
    tzOffsetMinutes: 0,
    modes: [{ id: 'default', name: 'Focus' }, mode],
    schedules: [{ id: 'mornings', name: 'Mornings', modeId: 'deep', days: [1, 2, 3], startMinutes: 480 }],
  });
  const { alarm } = await me.call<{ alarm: Alarm }>('POST /alarm', { hour: 6, minute: 30, modeId: 'deep' });
  // Runs from the oldest day to the newest, because the backend's clock may only go forward
  // between calls. 0.05 of a day is 72 minutes, so the first lock-in starts 3 days ago and ends
  // 2.95 days ago.
  for (const days of [3, 2, 1]) {
    daysAgo(days);
    await me.call('POST /lock/toggle', { locked: true });
    daysAgo(days - 0.05);
    await me.call('POST /lock/toggle', { locked: false });
  }
  const { sessions } = await me.call<{ sessions: { startedAt: string }[] }>('GET /v2/lock/sessions');
  const startedAt = sessions[0]?.startedAt ?? '';
  // The key comes from the session's own start, and the same start is sent below, so film and
  // session belong together.
  const tl = tlKeyOf(startedAt);
  const film = `/v2/lock/timelapse/${tl}`;
  await me.call(`POST ${film}/start`, { startedAt });
  await me.upload(`${film}/video`, 'video/mp4', Buffer.from('video'), { 'x-duration-sec': '12' });
  await me.upload(`${film}/poster`, 'image/jpeg', Buffer.from(PHOTO, 'base64'));
  return {
    '/lock/mode/[id]': '/lock/mode/deep',
    '/lock/apps/[id]': '/lock/apps/deep',
    '/lock/sites/[id]': '/lock/sites/deep',
    '/lock/schedule/[id]': ['/lock/schedule/mornings', '/lock/schedule/new'],
    '/lock/place/[id]': '/lock/place/gym',
    '/lock/alarm': ['/lock/alarm', `/lock/alarm?id=${alarm.id}`, '/lock/alarm?id=new'],
    '/alarm-ringing': `/alarm-ringing?alarmId=${alarm.id}`,
    '/alarm-emergency': `/alarm-emergency?alarmId=${alarm.id}`,
    '/timelapse/[author]/[tl]': `/timelapse/${me.userId}/${tl}`,
    '/lock/timelapse-post': `/lock/timelapse-post?tl=${tl}&min=72&mode=Focus&shared=1`,
  };
};
