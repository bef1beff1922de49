/*
 * Edits one routine, new or stored, in a local draft that reaches the store only on saving. The
 * outer screen waits for the lock settings, because the editor takes its routine from them just
 * once, on mounting; a new routine does not wait. While the routine being edited is the one that
 * locks now, its fields are frozen and the buttons to save and to delete are gone.
 */
import type { LockSchedule } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DayChips } from '@/focus/alarms/day-chips';
import { hideDeleted } from '@/focus/alarms/deleted';
import { LockLoading } from '@/focus/modes/lock-loading';
import { lockingMode } from '@/focus/modes/mode';
import { useHasBlock } from '@/focus/session/use-has-block';
import { useStore } from '@/store';
import {
  Btn,
  Card,
  Check,
  DeleteRow,
  Group,
  Page,
  Row,
  showAlert,
  showConfirm,
  showFailure,
  T,
  TextRow,
  useCloseTo,
} from '@/ui';

import { hoursNotice, newRoutine, routineFault, routineHint, routineTitle, savedRoutine } from './routine';
import { RoutineTimes } from './routine-times';

const NEW = 'new';
const MAX_NAME = 40;

export function RoutineScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const isLoaded = useStore((state) => state.lockSettings !== null);
  if (isLoaded || id === NEW) return <RoutineEditor id={id} />;
  return (
    <Page title="Routine">
      <LockLoading height={200} />
    </Page>
  );
}

function RoutineEditor({ id }: { id: string }) {
  const settings = useStore((state) => state.lockSettings);
  // As it was on opening: the screen stays the same while it closes behind a save or a deletion.
  const [stored] = useState(() => settings?.schedules.find((schedule) => schedule.id === id));
  // The initializer runs once, so settings that arrive later don't overwrite what is being typed,
  // and a new routine keeps the one id it got from the clock.
  const [routine, setRoutine] = useState(() => stored ?? newRoutine(settings));
  const [saving, setSaving] = useState(false);
  const close = useCloseTo('/lock/schedules');

  const isStored = stored !== undefined;
  const isOnNow = useStore((state) => isStored && state.lockState?.routineId === routine.id);
  const hasBlock = useHasBlock('lock');
  const whenOver = hasBlock
    ? 'On now. Tap your Block to end it, then you can change it.'
    : 'On now. You can change it once it has ended.';
  // A routine that is on now gets the message about ending it. Any other stored one may still have
  // open hours, and the notice then tells how long they lock. A new routine has no notice.
  const notice = isOnNow ? whenOver : stored && settings && hoursNotice(settings, stored.id);
  const { saveSchedule, deleteSchedule } = useStore.getState();
  const modes = settings?.modes ?? [];
  const chosen = lockingMode(modes, routine.modeId);

  /** A routine that locks now is not changed. */
  const change = (fields: Partial<LockSchedule>) => {
    // Merges into the latest draft, not the one of this render, so two changes in the same event
    // both count.
    if (!isOnNow) setRoutine((now) => ({ ...now, ...fields }));
  };
  const save = async () => {
    // `hasBlock` changes only the wording of a fault, not whether there is one.
    const fault = routineFault(routine, hasBlock);
    if (fault) return showAlert(...fault);
    setSaving(true);
    // The handler is the second argument of `then`, so the alert is for a failed save alone. The
    // screen closes only on success; after a failure it stays open with the draft, and the button
    // stops loading.
    await saveSchedule(savedRoutine(routine)).then(close, (error) =>
      showFailure("Couldn't save the routine", error),
    );
    setSaving(false);
  };
  const remove = () => {
    // Closes without waiting for the answer. `hideDeleted` gets the id along with the running
    // deletion, so the list leaves the row out meanwhile, and a failure is told after this screen
    // has been left.
    close();
    hideDeleted(routine.id, deleteSchedule(routine.id)).catch((error) =>
      showFailure("Couldn't delete the routine", error),
    );
  };
  const askToDelete = () =>
    showConfirm('Delete this routine?', routineHint(routine), {
      text: 'Delete',
      style: 'destructive',
      onPress: remove,
    });

  return (
    <Page
      title={routineTitle(routine, isStored)}
      gap={20}
      footerBackdrop
      footer={!isOnNow && <Btn label="Save routine" loading={saving} onPress={save} />}
    >
      {notice && (
        <Card>
          <T v="sub">{notice}</T>
        </Card>
      )}
      <View aria-disabled={isOnNow} style={[styles.fields, isOnNow && styles.frozen]}>
        <Group header="Name">
          <TextRow
            value={routine.name ?? ''}
            onChangeText={(name) => change({ name })}
            editable={!isOnNow}
            placeholder={`Nighttime routine (or just "${chosen?.name ?? 'Focus'}")`}
            aria-label="Routine name"
            maxLength={MAX_NAME}
            returnKeyType="done"
          />
        </Group>
        <RoutineTimes routine={routine} isOnNow={isOnNow} onChange={change} />
        <DayChips days={routine.days} onChange={(days) => change({ days })} />
        <Group header="Mode">
          {modes.map((mode) => (
            <Row
              key={mode.id}
              label={mode.name}
              trail={<Check on={mode === chosen} />}
              selected={mode === chosen}
              chevron={false}
              onPress={isOnNow ? undefined : () => change({ modeId: mode.id })}
            />
          ))}
        </Group>
      </View>
      {isStored && !isOnNow && (
        <Group>
          <DeleteRow label="Delete routine" onPress={askToDelete} />
        </Group>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 20 },
  frozen: { opacity: 0.55, pointerEvents: 'none' },
});
