/*
 * Draws the notification settings: a permission card, groups of switches and the time of the
 * morning reminders. Until the preferences have been read, an unread page stands in for all of it.
 * The switches write to the notification preferences store, apart from `logReminders`, whose value
 * belongs to the nutrition settings. The groups read the stores themselves, so a saved change
 * reaches them without passing through the page.
 */
import { capitalized, type Features, joinAnd } from '@brovik/shared';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { useStore } from '@/store';
import { areRead, useFeatures, useNotifPrefs } from '@/store/settings';
import { useFresh } from '@/store/use-fresh';
import { Group, Page, Row, TimePicker, tellIfNotSaved, timeLabel, useRevealInPage } from '@/ui';

import { FRIENDS, foodRows, gymRows, type NotificationRow } from './notification-rows';
import { PermissionCard } from './permission-card';
import { SettingsUnread } from './settings-unread';
import { useMorningTime } from './use-morning-time';

/** Which notifications come, and when the morning's do. */
export function NotificationsScreen() {
  const { features } = useFeatures();
  const { load, prefs } = useNotifPrefs();
  useFresh(load);
  useEffect(() => {
    const { nutritionDay, refreshNutrition } = useStore.getState();
    // Without a nutrition day the log reminders switch falls back to on, so a missing day is asked
    // for once, on mount.
    if (!nutritionDay) void refreshNutrition();
  }, []);
  // Stays below the hooks: React needs them to run in the same order on each render, also while
  // nothing is read.
  if (!areRead(prefs))
    return <SettingsUnread title="Notifications" what="your notification settings" load={load} />;
  return (
    <Page title="Notifications">
      <PermissionCard />
      <Switches
        header="Friends"
        rows={FRIENDS}
        note="Friends' activity: up to 3 a day, one per friend, from 8 am to 9 pm."
      />
      <Switches header="Gym" rows={gymRows(features)} />
      <Switches header="Food" rows={foodRows(features)} />
      <MorningTime features={features} />
    </Page>
  );
}

interface SwitchesProps {
  header: string;
  rows: NotificationRow[];
  note?: string;
}

function Switches({ rows, ...group }: SwitchesProps) {
  const { prefs, set } = useNotifPrefs();
  const logReminders = useLogReminders();
  // Otherwise a header would stand there with no switch under it.
  if (rows.length === 0) return null;
  return (
    <Group {...group}>
      {rows.map(({ key, ...row }) => (
        <Row
          key={key}
          {...row}
          toggle={
            key === 'logReminders'
              ? logReminders
              : { value: prefs[key], onChange: (on) => tellIfNotSaved(set({ [key]: on })) }
          }
        />
      ))}
    </Group>
  );
}

/** Part of the nutrition settings, which show a change only once the backend has taken it: until then it shows here. */
function useLogReminders() {
  const saved = useStore(({ nutritionDay }) => nutritionDay?.targets.trackingRemindersEnabled ?? true);
  const [asked, setAsked] = useState<boolean>();
  const onChange = (trackingRemindersEnabled: boolean) => {
    setAsked(trackingRemindersEnabled);
    const change = useStore.getState().updateNutritionSettings({ trackingRemindersEnabled });
    // `finally` also runs on failure, so a change that wasn't saved falls back to the saved value,
    // while the rejection still reaches `tellIfNotSaved`.
    tellIfNotSaved(change.finally(() => setAsked(undefined)));
  };
  // `??` and not `||`: a switch just turned off holds false, which has to win over a saved true.
  return { value: asked ?? saved, onChange };
}

function MorningTime({ features }: { features: Features }) {
  const { time, pick } = useMorningTime();
  const { prefs } = useNotifPrefs();
  const [open, setOpen] = useState(false);
  // Revealed from `onLayout`, as the picker has no size or place until it has been laid out.
  const picker = useRef<View>(null);
  const reveal = useRevealInPage();
  // A kind needs both its feature and its switch, the same pairs that decide what is scheduled.
  // With only the weigh-in left, the note begins "Morning weigh-in comes".
  const kinds = [
    ...(features.lifting && prefs.workoutDay ? ['workout day'] : []),
    ...(features.weight && prefs.weighIn ? ['morning weigh-in'] : []),
    ...(features.lifting && prefs.bodyScan ? ['body scan'] : []),
  ];
  if (kinds.length === 0) return null;
  const come = kinds.length > 1 ? 'come' : 'comes';
  const note = `${capitalized(joinAnd(kinds))} ${come} at this time, between 4 am and noon.`;
  return (
    <Group header="Morning reminders" note={note}>
      <Row
        icon="sun"
        label="Time"
        value={timeLabel(time)}
        chevron={false}
        expanded={open}
        onPress={() => setOpen((shown) => !shown)}
      />
      {open && (
        <View ref={picker} onLayout={() => reveal(picker.current)}>
          <TimePicker value={time} onChange={pick} label="Morning reminders" />
        </View>
      )}
    </Group>
  );
}
