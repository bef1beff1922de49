/*
 * Draws the photo cropped to a band, with food labels, reading progress, the note button and the
 * way back layered over it. One framing result both positions the photo and feeds the placement of
 * the labels, which keeps them on their foods. Layers are drawn in order, so the buttons come
 * last, and the decorative ones let touches through. Progress and note button appear according to
 * whether their props are given.
 */
import { type FuelPhotoItem, fmt } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, filmColors, Photo, Press, ProgressBar, T } from '@/ui';
import { enter } from '@/ui/entrance';
import { MovingView } from '@/ui/moving';

import { type Band, framePhoto, type PhotoTag, photoTags } from './framing';

/**
 * The presence of reading is what shows the progress panel, so an empty object means that reading
 * is under way with the sent share unknown, and the bar stands at 0.
 */
interface PhotoHeaderProps {
  photo: { uri: string; width: number; height: number };
  /**
   * The height sizes the whole header. The top offsets what must stay clear of the upper edge:
   * with a top of 50 the back button spans 58 to 98, and the shade behind it reaches 114.
   */
  band: Band;
  label: string;
  /** The foods to name on the photo. */
  rows: readonly FuelPhotoItem[];
  /** While the photo is read: how much of it is sent, as far as that is known. */
  reading?: { sent?: number };
  /**
   * An empty note turns both the visible text and the spoken label into "Add a note".
   */
  note: string;
  /** Absent where no note can be seen or taken. */
  noteAction?: { disabled: boolean; onPress: () => void };
  onBack: () => void;
}

/** The photo with what was found on it. */
export function PhotoHeader(props: PhotoHeaderProps) {
  const { photo, band, label, rows, reading, note, noteAction, onBack } = props;
  // Use this same frame for the photo's style and for photoTags; a label computed from another
  // frame would drift off its food. Each tag carries an index into rows, so the rows given to
  // photoTags must be the ones looked up afterwards.
  const framed = framePhoto(photo, band, rows);
  return (
    <View style={{ height: band.height, overflow: 'hidden', backgroundColor: filmColors.ground }}>
      <Photo source={photo} label={label} style={[styles.photo, framed]} />
      <View style={[styles.shade, { height: band.top + 64 }]} />
      <View aria-hidden style={styles.tags}>
        {photoTags(rows, framed, band).map((tag) => (
          <FoodTag key={tag.index} tag={tag} food={rows[tag.index]} />
        ))}
      </View>
      {reading && (
        <View style={styles.middle}>
          <View aria-live="polite" style={styles.reading}>
            <T v="sub" style={styles.readingText}>
              Reading your plate
            </T>
            <View style={styles.sent}>
              <ProgressBar value={reading.sent ?? 0} />
            </View>
          </View>
        </View>
      )}
      {noteAction && (
        <Press
          aria-label={note ? `Note: ${note}` : 'Add a note'}
          accessibilityHint={note ? 'Change the note' : 'Tell it what the meal is'}
          {...noteAction}
          style={[styles.note, noteAction.disabled && styles.dimmed]}
          pressedStyle={styles.pressed}
        >
          <BrovikIcon name="comment" size={16} color={filmColors.ink} />
          <T v="sub" numberOfLines={1} style={styles.noteText}>
            {note || 'Add a note'}
          </T>
        </Press>
      )}
      <Press
        aria-label="Retake"
        onPress={onBack}
        style={[styles.back, { top: band.top + 8 }]}
        pressedStyle={styles.pressed}
      >
        <BrovikIcon name="back" size={22} color={filmColors.ink} />
      </Press>
    </View>
  );
}

/** Half the diagonal of the pointer under a label. */
const POINTER = 7;

/**
 * The point (x, y) is where the pointer's tip lands, while middle centres the label, so a label
 * can sit sideways of its food. The 200-wide place starts at middle - 100 and centres a narrower
 * tag. With y at 200 the 40-high tag spans 151 to 191 and the pointer 186 to 200, an overlap of 5
 * that hides the join. Changing the tag's height means changing the 49 too.
 */
const FoodTag = ({ tag: { x, y, middle }, food }: { tag: PhotoTag; food?: FuelPhotoItem }) => (
  <>
    <View style={[styles.tagPlace, { left: middle - 100, top: y - 49 }]}>
      <MovingView style={styles.tag}>
        <T v="cap" numberOfLines={1} style={styles.tagName}>
          {food?.name}
        </T>
        <T v="cap" num muted style={styles.tagKcal}>{`${fmt(food?.kcal ?? 0)} kcal`}</T>
      </MovingView>
    </View>
    <MovingView style={[styles.pointer, { left: x - POINTER, top: y - 2 * POINTER }]} />
  </>
);

/**
 * Given under two style keys below, as React Native takes gradients through the experimental one
 * and the web through backgroundImage.
 */
const shade = 'linear-gradient(rgba(0,0,0,0.45), rgba(0,0,0,0))';
/**
 * Shared by the tag and its pointer, which are separate views, so that both enter alike.
 */
const appear = enter({ opacity: 0 });

/**
 * The pointer is a 14-wide square turned by 45°. Scaling by √½ brings its side to about 9.9 and
 * its diagonal back to 14, so the turned shape still fits the box that FoodTag positions.
 */
const styles = StyleSheet.create({
  photo: { position: 'absolute' },
  shade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    pointerEvents: 'none',
    experimental_backgroundImage: shade,
    backgroundImage: shade,
  },
  tags: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  pointer: {
    position: 'absolute',
    width: 2 * POINTER,
    height: 2 * POINTER,
    borderRadius: 2,
    backgroundColor: filmColors.ink,
    transform: [{ scale: Math.SQRT1_2 }, { rotate: '45deg' }],
    ...appear,
  },
  tagPlace: { position: 'absolute', width: 200, alignItems: 'center' },
  tag: {
    maxWidth: 200,
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 11,
    backgroundColor: filmColors.ink,
    boxShadow: '0 2px 10px rgba(0,0,0,0.22)',
    ...appear,
  },
  tagName: { fontWeight: '600', lineHeight: 17 },
  tagKcal: { fontSize: 12, lineHeight: 15 },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  reading: {
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 18,
    borderRadius: 18,
    backgroundColor: filmColors.panel,
  },
  readingText: { color: filmColors.ink, fontWeight: '600' },
  sent: { alignSelf: 'stretch' },
  note: {
    position: 'absolute',
    left: 16,
    bottom: 36,
    maxWidth: '70%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    height: 34,
    paddingHorizontal: 12,
    borderRadius: 17,
    backgroundColor: filmColors.glass,
    outlineColor: filmColors.ink,
  },
  noteText: { flexShrink: 1, color: filmColors.ink, fontWeight: '500' },
  dimmed: { opacity: 0.5 },
  pressed: { opacity: 0.6 },
  back: {
    position: 'absolute',
    left: 16,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: filmColors.glass,
    outlineColor: filmColors.ink,
  },
});
