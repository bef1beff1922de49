/*
 * Edits one alarm in a working copy that reaches the backend only on saving. The controls for the
 * alarm's fields call `change`, the page redraws from the new draft, and `save` sends it,
 * schedules the native alarm from the backend's answer and closes. Closing with unsaved changes
 * asks first. Deleting takes another path: it closes the editor at once, waits for the backend,
 * and only then cancels the native alarm.
 */
import { router } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useHasBlock } from '@/focus/session/use-has-block';
import { AlarmNative } from '@/native/alarm-native';
import { alarmDays, scheduleNative, useStore } from '@/store';
import { useKeptToMe } from '@/store/settings';
import {
  Btn,
  Card,
  DeleteRow,
  Group,
  haptic,
  Page,
  Row,
  Skeleton,
  showActionSheet,
  showConfirm,
  showFailure,
  T,
  TimePicker,
  timeLabel,
  useCloseOnly,
  useCloseTo,
  useNow,
} from '@/ui';

import { type AlarmDraft, nextRing, useAlarmDraft } from './alarm-draft';
import { AlarmsUnread } from './alarm-list';
import { BlockRow } from './block-row';
import { DayChips } from './day-chips';
import { hideDeleted } from './deleted';
import { ringingHref } from './hrefs';
import { PhoneAlone } from './phone-alone';
import { usePreview } from './sound/use-preview';
import { SoundGroups } from './sound-groups';
import { ThenLock } from './then-lock';
import { ThroughSilent } from './through-silent';
import { useAlarms } from './use-alarms';

/** Edits the alarm with this id; any other id makes a new one. */
export function AlarmEditor({ id }: { id: string }) {
  const { settings, alarms, loaded } = useAlarms();
  const stored = alarms.find((alarm) => alarm.id === id);
  const { draft, isChanged, change } = useAlarmDraft(stored, loaded);
  const [saving, setSaving] = useState(false);
  const hasBlock = useHasBlock('alarm');
  const preview = usePreview();
  const keptToMe = useKeptToMe('lockIns');
  const close = useCloseTo('/lock');
  // Comes before anything is drawn from the draft, as a hook must run on every render, including
  // those that return early below.
  useRingingFirst(id);
  // Drawn anew each minute, for the time until it rings.
  useNow(60_000);
  useEffect(() => void useStore.getState().refreshLock(), []);

  const newest = useRef(draft);
  // Set on each render, so a `save` that is still waiting sees edits made after it began; its own
  // `draft` is the one from the press.
  newest.current = draft;
  /** A new alarm's id once the backend has it: what is saved next changes that one. */
  const madeId = useRef<string>(undefined);
  // The new id is kept in a ref and not in the draft. Put into the draft, it would make a new
  // object, which `save` would take for another edit and send again.
  const send = async (alarm: AlarmDraft) => {
    const saved = await useStore.getState().upsertAlarm({ ...alarm, id: alarm.id ?? madeId.current });
    madeId.current = saved.id;
    return saved;
  };
  const save = async () => {
    // Holds the draft object last sent. `change` makes a new object for each edit, so comparing by
    // identity is enough. If Save is pressed at 6:30 and the wheel settles on 6:45 during the
    // request, the objects differ and 6:45 is sent too.
    let sent = draft;
    if (!sent) return;
    setSaving(true);
    preview.stop();
    try {
      let saved = await send(sent);
      // A wheel that was still rolling, or what else was set meanwhile.
      while (newest.current && newest.current !== sent) {
        // Moves on before the wait, so that an edit made during this request brings another round.
        sent = newest.current;
        saved = await send(sent);
      }
      // Waits for the last answer, so the phone is armed with the final time and the id that the
      // backend gave.
      scheduleNative(saved);
      haptic.success();
      close();
    } catch (error) {
      // The editor stays open with its draft, and `madeId` keeps what an earlier request made, so
      // saving again carries on from there.
      showFailure("Couldn't save the alarm", error);
    } finally {
      setSaving(false);
    }
  };
  const askToClose = () => {
    // The save closes the editor, or fails and leaves it open with all edits.
    if (saving) return;
    if (!isChanged) return close();
    // The save offered here closes the editor itself once it succeeds, so no close follows it.
    showActionSheet({
      title: 'Save this alarm?',
      options: [
        { label: 'Save alarm', onPress: save },
        { label: "Don't save", destructive: true, onPress: close },
      ],
      cancelLabel: 'Keep editing',
    });
  };
  useCloseOnly(isChanged, askToClose);

  // The alarms couldn't be read, so it is unknown whether this id exists. Without this check the
  // editor would open on the defaults of a new alarm. A new one needs nothing stored and goes on.
  if (id !== 'new' && loaded && !settings) return <AlarmsUnread />;
  // Nothing can have been edited yet, so this page closes without asking.
  if (!draft) {
    return (
      <Page title="Wake-up alarm" icons={[{ icon: 'x', label: 'Close', onPress: close }]}>
        <Skeleton height={200} />
        <Skeleton height={220} />
      </Page>
    );
  }

  // Minutes since midnight, as the picker takes them: 6:30 is 390, and its `onChange` splits 390
  // back into 6 and 30.
  const minutes = draft.hour * 60 + draft.minute;

  return (
    <Page
      title={draft.id ? 'Wake-up alarm' : 'New alarm'}
      icons={[{ icon: 'x', label: 'Close', onPress: askToClose }]}
      footerBackdrop
      footer={<Btn label="Save alarm" loading={saving} onPress={save} />}
    >
      <Card style={styles.time}>
        <View>
          <T v="big" num center>
            {timeLabel(minutes)}
          </T>
          <T v="cap" muted center>
            {draft.enabled ? nextRing(draft) : 'Off'}
          </T>
          <PhoneAlone />
        </View>
        <TimePicker
          label="Alarm"
          step={1}
          value={minutes}
          onChange={(time) => change({ hour: Math.floor(time / 60), minute: time % 60 })}
        />
      </Card>
      <View style={styles.days}>
        <DayChips days={draft.repeatDays} onChange={(repeatDays) => change({ repeatDays })} />
        <T v="cap" muted center>
          {alarmDays(draft.repeatDays)}
        </T>
      </View>
      <Group>
        <Row
          icon="alarm"
          label="Alarm on"
          toggle={{ value: draft.enabled, onChange: (enabled) => change({ enabled }) }}
        />
        <BlockRow />
        <Row
          icon="users"
          label="Post to friends"
          sub={
            keptToMe ??
            `When you got up${hasBlock ? ', or Slept through if 30 min pass with no Block scan' : ''}`
          }
          toggle={{ value: draft.postToFriends, onChange: (postToFriends) => change({ postToFriends }) }}
        />
        <Row
          icon="zap"
          label="Hard mode"
          sub="Max volume. The volume buttons can't turn it down."
          toggle={{ value: draft.hardMode, onChange: (hardMode) => change({ hardMode }) }}
        />
      </Group>
      <ThenLock modeId={draft.modeId} onChange={(modeId) => change({ modeId })} />
      <SoundGroups
        chosen={draft.soundName}
        onChoose={(soundName) => {
          // The choice enters the draft whether or not the preview can be heard.
          change({ soundName });
          preview.play(soundName);
        }}
      />
      <ThroughSilent />
      {stored && (
        <DeleteAlarm id={stored.id} time={timeLabel(stored.hour * 60 + stored.minute)} onDeleted={close} />
      )}
    </Page>
  );
}

/** An alarm that rings now is stopped, not edited. */
function useRingingFirst(id: string) {
  // Replaces the route, so that going back from the ringing screen doesn't lead to the editor. If
  // the native side can't tell what rings, the editor simply stays.
  useEffect(() => {
    AlarmNative.ringingNow().then(
      (ringing) => ringing === id && router.replace(ringingHref(id)),
      () => {},
    );
  }, [id]);
}

function DeleteAlarm({ id, time, onDeleted }: { id: string; time: string; onDeleted: () => void }) {
  const remove = async () => {
    // Leaves before the backend answers. `hideDeleted` gets the request still pending, and a
    // failure is shown over whatever screen is open by then.
    onDeleted();
    try {
      await hideDeleted(id, useStore.getState().deleteAlarm(id));
    } catch (error) {
      // Still an alarm of the account, so it stays armed.
      showFailure("Couldn't delete the alarm", error);
      return;
    }
    // Reached only once the backend has deleted the alarm. A failure here is logged and not shown,
    // as the deletion itself went through.
    void AlarmNative.cancelAlarm(id).catch((error) => console.warn('[alarm] cancel failed:', error));
  };
  // The time is that of the stored alarm, so the question names the alarm as saved, not as edited.
  const ask = () =>
    showConfirm(`Delete the ${time} alarm?`, undefined, {
      text: 'Delete',
      style: 'destructive',
      onPress: remove,
    });
  return (
    <Group>
      <DeleteRow label="Delete alarm" onPress={ask} />
    </Group>
  );
}

const styles = StyleSheet.create({
  time: { gap: 12 },
  days: { gap: 8 },
});
