/*
 * Shows when a routine starts and ends and lets one of the two times be edited at a time. The
 * routine belongs to the parent: each edit goes out as a partial change, and only the choice of
 * the time to edit is kept here. A routine that ends on a Block tap has no end to edit, so the
 * picker then stays on the start.
 */
import { type LockSchedule, minuteLabel } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { tapEnd } from '@/focus/alarms/routine-items';
import { useHasBlock } from '@/focus/session/use-has-block';
import { Card, Seg, T, TimePicker } from '@/ui';

type End = 'time' | 'tap';
type Target = 'start' | 'end';

const ENDS = [
  { value: 'time', label: 'Ends at a time' },
  { value: 'tap', label: 'Ends on Block tap' },
] as const;
const TARGETS = [
  { value: 'start', label: 'Start' },
  { value: 'end', label: 'End' },
] as const;

interface RoutineTimesProps {
  routine: LockSchedule;
  /**
   * Only takes the picker away here; the parent's frozen view holds back touches on the rest.
   */
  isOnNow: boolean;
  onChange: (fields: Partial<LockSchedule>) => void;
}

/** When a routine starts, and how it ends. */
export function RoutineTimes({ routine, isOnNow, onChange }: RoutineTimesProps) {
  const [picked, setPicked] = useState<Target>('start');
  // Both are minutes after midnight: 1380 to 360 runs from 11 pm to 6 am, and the smaller end gets
  // the caption for the next day.
  const { startMinutes, endMinutes, endsOnTap = false } = routine;
  // Also the picker's key, so going from start to end mounts a new picker instead of giving the
  // old one another value.
  const target = endsOnTap ? 'start' : picked;
  const start = minuteLabel(startMinutes);
  const hasBlock = useHasBlock('lock');

  return (
    <Card style={styles.card}>
      <View style={styles.times}>
        <Time caption="Starts" time={start} />
        <Time
          caption={!endsOnTap && endMinutes < startMinutes ? 'Ends (next day)' : 'Ends'}
          time={endsOnTap ? 'On Block tap' : minuteLabel(endMinutes)}
        />
      </View>
      <Seg<End>
        items={ENDS}
        value={endsOnTap ? 'tap' : 'time'}
        onChange={(end) => {
          // `endMinutes` stays in the routine, so going back to a timed end brings back the former
          // time.
          onChange({ endsOnTap: end === 'tap' });
          setPicked('start');
        }}
      />
      {endsOnTap ? (
        <T v="cap" muted>
          Locks at {start} and holds until {tapEnd(hasBlock)}.
        </T>
      ) : (
        <Seg<Target> items={TARGETS} value={target} onChange={setPicked} />
      )}
      {!isOnNow && (
        <TimePicker
          key={target}
          label={target === 'start' ? 'Starts' : 'Ends'}
          value={target === 'start' ? startMinutes : endMinutes}
          onChange={(minutes) =>
            onChange(target === 'start' ? { startMinutes: minutes } : { endMinutes: minutes })
          }
        />
      )}
    </Card>
  );
}

const Time = ({ caption, time }: { caption: string; time: string }) => (
  <View style={styles.time}>
    <T v="cap" muted>
      {caption}
    </T>
    <T v="h2" num>
      {time}
    </T>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 14 },
  times: { flexDirection: 'row', gap: 12 },
  time: { flex: 1 },
});
