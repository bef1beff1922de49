/*
 * Shows a button that adds photos to a workout, or a cover with the number of photos once there
 * are some and the workout can be opened. `useAddPhotos` supplies the photos, the room left and
 * the function to add more, and the button hands the last two to the choice of sources.
 */
import { counted } from '@brovik/shared';
import { StyleSheet } from 'react-native';

import { BrovikIcon, light, Photo, Press, SoftBtn, T } from '@/ui';

import { type PhotographedWorkout, useAddPhotos, useShotUris } from './lift-photo-hooks';
import { offerPhotoSources } from './photo-sources';

export interface AddLiftPhotosProps extends PhotographedWorkout {
  /** What the workout is called. */
  title: string;
  /** Opens the workout; then a workout with photos shows them here in place of the button. */
  onOpen?: () => void;
  /**
   * Takes the accent colour from the cover and is passed on to the wide button; the compact one
   * ignores it.
   */
  quiet?: boolean;
  /** A small button of text. */
  compact?: boolean;
}

/** Adds photos to a workout from wherever it is shown. */
export function AddLiftPhotos({ title, onOpen, quiet, compact, ...workout }: AddLiftPhotosProps) {
  const { shots, room, busy, add } = useAddPhotos(workout);
  const [cover] = shots;
  // Only the cover is drawn, so just the first photo's address is asked for.
  const uriOf = useShotUris(shots.slice(0, 1));
  // Without `onOpen` the button stays even when there are photos, so that more can be added on the
  // spot.
  if (cover && onOpen) {
    const count = counted(shots.length, 'photo');
    return (
      <Press
        aria-label={`${count}, open the workout`}
        onPress={onOpen}
        style={[styles.cover, { backgroundColor: quiet ? light.fill : light.accentSoft }]}
        hoveredStyle={styles.hovered}
        pressedStyle={styles.pressed}
      >
        <Photo source={{ uri: uriOf(cover) }} style={styles.photo} />
        <T accent={!quiet} style={styles.count}>
          {count}
        </T>
      </Press>
    );
  }

  const label = busy ? 'Adding…' : 'Add photos';
  // Blocks a second round while photos are being added, and any round when there is no room left.
  const disabled = busy || room === 0;
  const offer = () => void offerPhotoSources(room, add, `Add photos to ${title}`);
  // Both forms share the label, the disabled state and the action, so a change to those above
  // reaches either one.
  if (!compact)
    return <SoftBtn wide quiet={quiet} icon="camera" label={label} disabled={disabled} onPress={offer} />;
  return (
    <Press
      disabled={disabled}
      aria-busy={busy}
      onPress={offer}
      hitSlop={8}
      style={[styles.compact, disabled && styles.pressed]}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <BrovikIcon name="camera" size={16} color={light.accent} />
      <T v="sub" accent style={styles.count}>
        {label}
      </T>
    </Press>
  );
}

const styles = StyleSheet.create({
  cover: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 46,
    paddingHorizontal: 12,
    borderRadius: 13,
    borderCurve: 'continuous',
  },
  photo: { width: 30, height: 30, borderRadius: 8 },
  count: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
  compact: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
  hovered: { opacity: 0.85 },
  pressed: { opacity: 0.5 },
});
