import { DEFAULT_MODE_ID, type LockMode, type LockSettings, PRESET_DISTRACTIONS } from '@brovik/shared';

/** The Android apps that a mode blocks, those of the preset services included where they count. */
export function computeAndroidPackages(
  settings: LockSettings | null | undefined,
  mode: LockMode | null | undefined,
): string[] {
  if (!settings || !mode) return [];
  const presets =
    mode.id === DEFAULT_MODE_ID && settings.blockPresets
      ? PRESET_DISTRACTIONS.filter(({ id }) => !settings.disabledPresetIds.includes(id))
      : [];
  return [...new Set([...presets.flatMap(({ android }) => android), ...mode.androidPackages])];
}
