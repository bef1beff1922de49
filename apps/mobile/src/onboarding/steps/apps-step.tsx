/*
 * Lets the user choose which apps the active lock mode blocks, or the first mode's if the active
 * one isn't found. Depending on the device, the choice is made in a list drawn here or in the
 * system's own picker. The list keeps its picks in local state and writes them to the mode when
 * Lock is pressed; the picker reports a count, and Lock then merely goes on. Both ways offer "Not
 * now" while nothing is picked.
 */
import { type LockMode, toggled } from '@brovik/shared';
import { useEffect, useState } from 'react';

import { pickApps, selectionCount, usesSystemPicker } from '@/focus/modes/mode-apps';
import { AppBlocker, type InstalledApp } from '@/native/app-blocker';
import { useStore } from '@/store';
import { Btn, Check, Empty, Group, haptic, LinkBtn, ROW_INSET, Row, Skeleton } from '@/ui';
import { Rise, Step } from '@/ui/onboarding-kit';

import { useStep } from '../use-step';

/** The mode whose apps are asked for. */
const useActiveMode = () =>
  useStore(
    ({ lockSettings }) =>
      lockSettings?.modes.find(({ id }) => id === lockSettings.activeModeId) ?? lockSettings?.modes[0],
  );

/**
 * The system picker is asked for by the mode's id, so without a mode the list is shown instead.
 */
export function AppsStep() {
  const mode = useActiveMode();
  // Another mode begins with apps of its own.
  return mode && usesSystemPicker() ? (
    <SystemPicker key={mode.id} mode={mode} />
  ) : (
    <InstalledApps key={mode?.id} mode={mode} />
  );
}

const TITLE = 'Pick what gets locked';
/**
 * 1 gives "Lock this one", 3 gives "Lock these 3". Both callers use it only for counts above 0.
 */
const lockLabel = (count: number) => `Lock ${count === 1 ? 'this one' : `these ${count}`}`;

/** Where the app lists what is installed. */
function InstalledApps({ mode }: { mode?: LockMode }) {
  const { next, back, progress } = useStep('apps');
  // Undefined while loading, which shows the skeleton. A failed call becomes an empty list, so it
  // ends in the same message as a phone with no apps to show.
  const [apps, setApps] = useState<InstalledApp[]>();
  // Read from the mode once, on mount. A mode that arrives later changes the `key` in AppsStep,
  // which mounts this anew with its packages.
  const [picks, setPicks] = useState(mode?.androidPackages ?? []);
  const [saving, setSaving] = useState(false);
  useEffect(() => {
    AppBlocker.getInstalledApps().then(setApps, () => setApps([]));
  }, []);

  // The update works on the latest names, so quick taps in a row add up.
  const toggle = (name: string) => {
    haptic.tick();
    setPicks((names) => toggled(names, name));
  };
  // The whole mode is saved with only its packages replaced. A failed save is swallowed, so the
  // flow goes on either way, but not before the save has ended.
  const lock = async () => {
    setSaving(true);
    const { saveMode } = useStore.getState();
    // They can be picked again in the Focus tab.
    if (mode) await saveMode({ ...mode, androidPackages: picks }).catch(() => {});
    setSaving(false);
    next();
  };
  return (
    <Step
      progress={progress}
      onBack={back}
      title={TITLE}
      footer={
        picks.length > 0 ? (
          <Btn label={lockLabel(picks.length)} loading={saving} onPress={lock} />
        ) : (
          <>
            <Btn label="Continue" disabled />
            <LinkBtn label="Not now" onPress={() => next()} />
          </>
        )
      }
    >
      {!apps && <Skeleton height={300} />}
      {apps?.length === 0 && (
        <Empty icon="phone" title="No apps to show yet" sub="Pick them later in Focus › Modes." />
      )}
      {apps && apps.length > 0 && (
        <Rise delay={160}>
          <Group inset={ROW_INSET}>
            {apps.map(({ packageName, label }) => (
              <Row
                key={packageName}
                label={label}
                trail={<Check on={picks.includes(packageName)} />}
                checked={picks.includes(packageName)}
                chevron={false}
                onPress={() => toggle(packageName)}
              />
            ))}
          </Group>
        </Rise>
      )}
    </Step>
  );
}

/** Where the system's own picker keeps the apps and tells only how many there are. */
function SystemPicker({ mode: { id } }: { mode: LockMode }) {
  const { next, back, progress } = useStep('apps');
  // Stands at 0 until the stored count arrives, so the footer begins with "Pick apps".
  const [count, setCount] = useState(0);
  useEffect(() => {
    void selectionCount(id).then(setCount);
  }, [id]);
  // Serves the footer and the row alike, so "Edit" replaces the count with what the picker
  // returns.
  const pick = async () => setCount(await pickApps(id));
  return (
    <Step
      progress={progress}
      onBack={back}
      title={TITLE}
      footer={
        count > 0 ? (
          <Btn label={lockLabel(count)} onPress={() => next()} />
        ) : (
          <>
            <Btn label="Pick apps" onPress={pick} />
            <LinkBtn label="Not now" onPress={() => next()} />
          </>
        )
      }
    >
      <Rise delay={160}>
        <Group>
          <Row
            icon="phone"
            label={count > 0 ? `${count} picked` : 'Nothing picked'}
            sub="Apps, categories and sites blocked while locked"
            value={count > 0 ? 'Edit' : 'Choose'}
            onPress={pick}
          />
        </Group>
      </Rise>
    </Step>
  );
}
