/*
 * Draws one alarm or window as a time row that opens its editor when pressed and carries a switch.
 * The item's kind decides the link, which Block is asked about and how a change is saved: alarms
 * go through the alarm toggle, windows straight to the store's schedules.
 */
import { minuteLabel } from '@brovik/shared';
import { router } from 'expo-router';

import { useHasBlock } from '@/focus/session/use-has-block';
import { useStore } from '@/store';
import { haptic, Switch, useWish } from '@/ui';

import { alarmHref, routineHref } from './hrefs';
import { type ModeName, type RoutineItem, routineSub } from './routine-items';
import { TimeRow } from './time-list';
import { useAlarmToggle } from './use-alarm-toggle';

/** An alarm or a routine in a list: opens its editor, and is switched on and off. */
export function RoutineRow({ item, modeName }: { item: RoutineItem; modeName: ModeName }) {
  const toggleAlarm = useAlarmToggle();
  // While a wish is set the switch shows it, otherwise the saved `enabled`; with `??` a wish of
  // false still wins over a saved true.
  const [wanted, want] = useWish<boolean>();
  // Only a window can be the routine that locks now, so an alarm's row selects undefined and its
  // second line never says "on now".
  const lock = useStore(({ lockState }) =>
    item.kind === 'window' && lockState?.routineId === item.schedule.id ? lockState : undefined,
  );
  const hasBlock = useHasBlock(item.kind === 'alarm' ? 'alarm' : 'lock');
  const save = (enabled: boolean) =>
    item.kind === 'alarm'
      ? toggleAlarm(item.alarm, enabled)
      : useStore.getState().changeSchedule(item.schedule.id, () => ({ enabled }));
  const toggle = (enabled: boolean) => {
    haptic.tick();
    void want(enabled, save);
  };
  const href = item.kind === 'alarm' ? alarmHref(item.alarm.id) : routineHref(item.schedule.id);
  return (
    <TimeRow
      time={minuteLabel(item.minutes)}
      title={item.title}
      sub={routineSub(item, modeName, { lock, hasBlock })}
      onPress={() => router.push(href)}
      trail={<Switch label={`${item.title} on`} value={wanted ?? item.enabled} onChange={toggle} />}
    />
  );
}
