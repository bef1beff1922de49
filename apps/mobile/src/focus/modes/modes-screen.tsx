/*
 * Lists the user's modes as a radio group, from which one is chosen for the next lock, and adds,
 * opens and deletes them. The list comes from `useModes`, which lays edits still under way over
 * the saved settings, while the add button sends its new mode through the store's `saveMode`.
 * Until the lock settings are there a loading view stands in for the list.
 */
import type { LockMode } from '@brovik/shared';
import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/store';
import { Empty, Group, Page, Row, showActionSheet, showFailure, T, useWhenHere, useWish } from '@/ui';

import { canDelete, confirmDelete } from './delete-mode';
import { useHideBlockedApps } from './hide-blocked-apps';
import { LockLoading } from './lock-loading';
import { blankMode, lockingMode, modeLine, newModeId, nextMode } from './mode';
import { hasUncountedApps, usePickRevision } from './mode-apps';
import { ModeCard } from './mode-card';
import { deleteMode, useModes } from './use-mode';
import { useModeAppCounts } from './use-mode-app-counts';

const openMode = (id: string) => router.push({ pathname: '/lock/mode/[id]', params: { id } });

export function ModesScreen() {
  const { addMode, adding } = useAddMode();
  const isLoaded = useStore((state) => state.lockSettings !== null);
  return (
    <Page title="Modes" icons={[{ icon: 'plus', label: 'New mode', onPress: addMode, busy: adding }]}>
      {isLoaded ? <Modes /> : <LockLoading height={220} />}
      <HideBlockedApps />
    </Page>
  );
}

/** Adds a blank mode and opens it. One press makes one mode, however long the backend takes. */
function useAddMode() {
  const saveMode = useStore((state) => state.saveMode);
  const [adding, setAdding] = useState(false);
  const whenHere = useWhenHere();
  /** Pressed again after a failure, it stays the same one: it may have arrived, and is yet to be read. */
  const unheard = useRef<LockMode>(undefined);
  const addMode = async () => {
    // Read at the time of the press, so the check below and the number in the name go by the
    // newest settings and not by those of the last render.
    const modes = useStore.getState().lockSettings?.modes;
    if (!modes) return;
    setAdding(true);
    // True when the mode of a failed try turns up in the settings after all: it did arrive, so
    // this press has to make another one. With no failed try there is no id to match, and this is
    // false.
    const isRead = modes.some(({ id }) => id === unheard.current?.id);
    // A failed mode that isn't in the settings is sent again with its id unchanged, so a save that
    // did get through isn't doubled by a second mode. Otherwise a new one is numbered by the list:
    // with two modes there it is "Mode 3".
    const mode = (!isRead && unheard.current) || blankMode(newModeId(), `Mode ${modes.length + 1}`);
    // Kept before the save starts, so that a failure leaves it here for the next press; only a
    // save that succeeds clears it.
    unheard.current = mode;
    try {
      await saveMode(mode);
      unheard.current = undefined;
      whenHere(() => openMode(mode.id));
    } catch (error) {
      showFailure("Couldn't add a mode", error);
    } finally {
      setAdding(false);
    }
  };
  return { addMode, adding };
}

function Modes() {
  const settings = useStore((state) => state.lockSettings);
  const lock = useStore((state) => state.lockState);
  const modes = useModes() ?? [];
  const [chosenId, choose] = useWish<string>();
  // What the user has just chosen goes before the mode that settings and lock would give.
  const active = lockingMode(modes, chosenId ?? nextMode(settings, lock)?.id);
  const { setActiveMode } = useStore.getState();
  const revision = usePickRevision((state) => state.n);
  const { counts, ready } = useModeAppCounts(modes);

  if (modes.length === 0) {
    return <Empty icon="verav" title="No modes yet" sub="A mode is what a lock blocks." />;
  }
  return (
    <View role="radiogroup" aria-label="Mode for the next lock" style={styles.cards}>
      {modes.map((mode) => {
        const select = () => {
          if (mode !== active) void choose(mode.id, setActiveMode);
        };
        const remove = () => void deleteMode(mode.id);
        const askForMore = () =>
          showActionSheet({
            title: mode.name,
            options: [{ label: 'Delete', destructive: true, onPress: () => confirmDelete(mode, remove) }],
          });
        const apps = counts[mode.id] ?? 0;
        // The line stays blank until the counts are ready, so it doesn't first show a number
        // without the picker's part. While a manual lock runs, the card gets no `onSelect`.
        return (
          <ModeCard
            key={mode.id}
            mode={mode}
            line={ready ? modeLine(mode, lock, hasUncountedApps(mode) ? undefined : apps) : ' '}
            apps={apps}
            active={mode === active}
            revision={revision}
            onSelect={lock?.manualLock ? undefined : select}
            onEdit={() => openMode(mode.id)}
            onMore={canDelete(mode, active?.id, lock) ? askForMore : undefined}
          />
        );
      })}
    </View>
  );
}

function HideBlockedApps() {
  const { supported, on, set } = useHideBlockedApps();
  if (!supported) return null;
  return (
    <View style={styles.hide}>
      <Group header="On this iPhone">
        <Row
          icon="eye"
          label="Hide blocked apps"
          sub="Off your Home Screen while locked"
          toggle={{ value: on, onChange: set }}
        />
      </Group>
      <T v="cap" muted style={styles.note}>
        Up to 50 apps. Websites and “Allow only” modes still show the block screen.
      </T>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 12 },
  hide: { gap: 8 },
  note: { paddingHorizontal: 16 },
});
