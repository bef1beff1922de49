/*
 * Lets the user check and correct what a cardio run measured before it is saved. The fields start
 * from the measured values, and on each render the typed texts are turned into a block, which is
 * what gets saved. A run that belongs to a lifting workout is written into that live workout, and
 * any other is sent to the backend as a workout of its own. The run store is cleared only after
 * the save went through, so a failed one can be tried again.
 */
import { type CardioBlock, counted, dotted } from '@brovik/shared';
import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { gymHref } from '@/gym/gym-href';
import { useLive } from '@/gym/live/live-store';
import { type LiveCardio, timeOfDay } from '@/gym/session';
import {
  Btn,
  Field,
  haptic,
  LinkBtn,
  Page,
  showConfirm,
  showFailure,
  T,
  useCloseTo,
  useWhenHere,
} from '@/ui';

import { cardioBlock, countedRounds, leftOut, measuredLog, saveRun, type TypedLog } from './run-log';
import { useCardioRun } from './run-store';
import type { CardioRun } from './timeline';

export interface LogFormProps {
  run: CardioRun;
  /** The part of the lifting workout that the run is. */
  block?: LiveCardio;
  onBack: () => void;
}

/** What was done, before it is saved. */
export function LogForm({ run: stopped, block, onBack }: LogFormProps) {
  // It stays as it was while its saved workout opens.
  const [run] = useState(stopped);
  const { plan } = run;
  // Filled in once, when the form opens. Later renders leave what the user typed alone.
  const [typed, setTyped] = useState(() => measuredLog(run, block));
  const { saving, save } = useSave(run);
  // Undefined while the texts don't make a block that can be saved, which also disables the Save
  // button.
  const done = cardioBlock(run, typed, block);
  // The keyboard's submit key calls this too and passes by the button, so the checks for a missing
  // block and a save under way are repeated here. Numbers that would be dropped are named first,
  // and the user can go back to change them.
  const saveTyped = () => {
    if (!done || saving) return;
    const missing = leftOut(typed, done);
    if (!missing) return void save(done);
    showConfirm(
      `Save it without ${missing}?`,
      "That number can't be right.",
      { text: 'Save without it', onPress: () => void save(done) },
      'Change it',
    );
  };
  const rounds = countedRounds(run);
  const about = dotted(
    run.startedAt !== undefined && `Started ${timeOfDay(run.startedAt)}`,
    rounds !== undefined && `${counted(rounds, 'hard round')} done`,
  );

  // A plain function and not a component: a component defined in here would be a new type on each
  // render, and React would remount the input and lose its focus at every key.
  const field = (name: keyof TypedLog, label: string, placeholder?: string) => (
    <Field
      label={label}
      placeholder={placeholder}
      keyboardType="decimal-pad"
      selectTextOnFocus
      value={typed[name]}
      onChangeText={(text) => setTyped({ ...typed, [name]: text })}
      submitBehavior="submit"
      onSubmitEditing={saveTyped}
    />
  );
  return (
    <Page
      title={plan.name}
      rideKeyboard
      footerBackdrop
      footer={<Btn label="Save" disabled={!done} loading={saving} onPress={saveTyped} />}
    >
      {about && (
        <T muted num>
          {about}
        </T>
      )}
      {field('minutes', 'Minutes')}
      {field('distance', 'Distance in miles (optional)', '2.5')}
      {field('heartRate', 'Average heart rate (optional)', '145')}
      <View>
        <LinkBtn label="Back to the timer" onPress={onBack} />
      </View>
    </Page>
  );
}

function useSave(run: CardioRun) {
  const [saving, setSaving] = useState(false);
  const close = useCloseTo('/gym/live');
  const whenHere = useWhenHere();
  // Another run may be under way while one is logged that was never timed.
  const clear = () => run.startedAt !== undefined && useCardioRun.getState().clear();

  // One that was never timed has ended just now. Sent again it has the same start: the backend keeps one for each.
  const untimed = useRef<number>(undefined);

  const save = async (done: CardioBlock) => {
    // Compared with undefined because the first block has index 0. Nothing is sent from here: the
    // block in the live workout is marked as done, and the form closes.
    if (run.block !== undefined) {
      const { minutes, distanceMi, avgHr, rounds } = done;
      useLive.getState().patchCardio(run.block, { done: true, minutes, distanceMi, avgHr, rounds });
      haptic.success();
      clear();
      return close();
    }
    // Left on after a successful save, so the button can't send the run again while the saved
    // workout opens. An error turns it off.
    setSaving(true);
    try {
      // Counts back from now by the typed length: 30 minutes gives a start 1,800,000 ms ago. It is
      // set on the first try and kept in the ref, because a later Date.now() would give the same
      // run another start.
      untimed.current ??= Date.now() - done.minutes * 60_000;
      const saved = await saveRun(run, done, untimed.current);
      if (!saved) return;
      haptic.success();
      clear();
      whenHere(() => router.replace(gymHref('/gym/run/[id]', { id: saved.id })));
    } catch (error) {
      haptic.warning();
      showFailure("Couldn't save yet", error);
      setSaving(false);
    }
  };
  return { saving, save };
}
