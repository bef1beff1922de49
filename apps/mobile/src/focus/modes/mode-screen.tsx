/*
 * Shows the mode named by the route, with renaming, its blocks, its options and its actions.
 * `ModeScreen` finds the mode and keeps a copy when it is deleted. `ModeEditor` is keyed by the
 * mode's id, so a rename in progress doesn't carry over to another mode.
 */
import type { LockMode } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { useStore } from '@/store';
import { DeleteRow, Field, Group, Page, Row, Said, tellIfNotSaved, useCloseTo } from '@/ui';

import { canDelete, confirmDelete } from './delete-mode';
import { MAX_NAME, nextMode } from './mode';
import { ModeBlocks } from './mode-blocks';
import { ModeOptions } from './mode-options';
import { SavedModeSeg } from './mode-seg';
import { NoMode } from './no-mode';
import { deleteMode, useChangeMode, useMode } from './use-mode';

export function ModeScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const saved = useMode(id);
  // Stays in sight while the screen closes behind its own deletion.
  const [deleted, setDeleted] = useState<LockMode>();
  // The saved mode comes first, so edits show; the copy counts only once the store no longer has
  // the mode.
  const mode = saved ?? deleted;
  return mode ? (
    <ModeEditor key={mode.id} mode={mode} onDelete={() => setDeleted(mode)} />
  ) : (
    <NoMode title="Mode" mode={saved as null | undefined} />
  );
}

function ModeEditor({ mode, onDelete }: { mode: LockMode; onDelete: () => void }) {
  const rename = useRename(mode);
  const isRenaming = rename.name !== undefined;
  return (
    <Page
      title={mode.name}
      right={
        isRenaming
          ? { label: 'Done', bold: true, onPress: rename.finish }
          : { label: 'Rename', onPress: () => rename.setName(mode.name) }
      }
      gap={20}
    >
      {isRenaming && (
        <Field
          autoFocus
          selectTextOnFocus
          value={rename.name}
          onChangeText={rename.setName}
          onSubmitEditing={rename.finish}
          placeholder="Mode name"
          aria-label="Mode name"
          maxLength={MAX_NAME}
          returnKeyType="done"
        />
      )}
      <SavedModeSeg mode={mode} />
      <ModeBlocks mode={mode} />
      <ModeOptions mode={mode} />
      <ModeActions mode={mode} onDelete={onDelete} />
    </Page>
  );
}

/**
 * An undefined `name` means no rename is going on. An empty string is still a rename, so clearing
 * the field doesn't close it.
 */
function useRename(mode: LockMode) {
  const [name, setName] = useState<string>();
  const change = useChangeMode(mode.id);
  const finish = async () => {
    const given = name?.trim();
    setName(undefined);
    // Blank and unchanged names end here without a save, as does a save that worked.
    if (!given || given === mode.name || (await change(() => ({ name: given })))) return;
    // A failed save reopens the field with the given name, unless a new rename has begun
    // meanwhile, whose text is kept.
    setName((typed) => typed ?? given);
  };
  return { name, setName, finish };
}

/** Using the mode for the next lock, and deleting it. */
function ModeActions({ mode, onDelete }: { mode: LockMode; onDelete: () => void }) {
  const lock = useStore((state) => state.lockState);
  // When the chosen mode doesn't exist, `nextMode` falls back to the first one, which then counts
  // as active here.
  const activeId = useStore((state) => nextMode(state.lockSettings, lock)?.id);
  const { setActiveMode } = useStore.getState();
  const close = useCloseTo('/lock/modes');

  const isActive = mode.id === activeId;
  const isDeletable = canDelete(mode, activeId, lock);
  const remove = () => {
    // `onDelete` comes first: it stores the copy that the screen shows while it closes and the
    // mode leaves the store.
    onDelete();
    close();
    void deleteMode(mode.id);
  };
  return (
    <>
      <Said text={isActive && 'Used for your next lock'} />
      {(!isActive || isDeletable) && (
        <Group>
          {!isActive && (
            <Row
              icon="check"
              label="Use for my next lock"
              chevron={false}
              onPress={() => tellIfNotSaved(setActiveMode(mode.id))}
            />
          )}
          {isDeletable && <DeleteRow label="Delete mode" onPress={() => confirmDelete(mode, remove)} />}
        </Group>
      )}
    </>
  );
}
