/*
 * Lets the user choose whether a mode's picked apps are blocked or the only ones allowed, with a
 * sentence explaining the current choice. `ModeSeg` shows the mode's value and holds no state;
 * `SavedModeSeg` turns a new choice into a save.
 */
import type { BlockMode, LockMode } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Seg, T } from '@/ui';

import { useChangeMode } from './use-mode';

const ITEMS = [
  { value: 'blocklist', label: 'Block these' },
  { value: 'allowlist', label: 'Allow only these' },
] as const;

/**
 * Keyed by `BlockMode`, so a further kind without its sentence fails the type check.
 */
const MEANING: Record<BlockMode, string> = {
  blocklist: 'Only what you pick is blocked on your phone; everything else there stays open.',
  allowlist:
    'Everything else on your phone is blocked while this mode locks: good for a strict focus or sleep mode.',
};

export interface ModeSegProps {
  mode: LockMode;
  onBlockMode: (blockMode: BlockMode) => void;
}

/** Whether the mode's apps are the blocked ones or the only ones left open. */
const ModeSeg = ({ mode, onBlockMode }: ModeSegProps) => (
  <View style={styles.column}>
    <Seg<BlockMode> items={ITEMS} value={mode.blockMode} onChange={onBlockMode} />
    <T v="cap" muted style={styles.meaning}>
      {MEANING[mode.blockMode]}
    </T>
  </View>
);

/** A `ModeSeg` that saves the choice. */
export function SavedModeSeg({ mode }: { mode: LockMode }) {
  const change = useChangeMode(mode.id);
  // Pressing the segment that is already chosen saves nothing.
  return (
    <ModeSeg
      mode={mode}
      onBlockMode={(blockMode) => blockMode !== mode.blockMode && void change(() => ({ blockMode }))}
    />
  );
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  meaning: { paddingHorizontal: 4 },
});
