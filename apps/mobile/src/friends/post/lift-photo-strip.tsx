/*
 * Draws a workout's photos as a pager with a dark gradient at the bottom, and the title, figures
 * and top sets in light type over it. The strip holds the current index; the pager changes it, and
 * the counter and the dots follow it. The shapes of the photos decide both the frame and the type
 * sizes. A tap on a photo opens the full-screen view with the photos that have a source.
 */
import { type FeedPost, nounFor } from '@brovik/shared';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isUpright, type PhotoPage, PhotoPager, PhotoTag, shapeKey, usePhotoShapes } from '@/photos';
import { wholeMass } from '@/store/mass';
import { useMassUnit } from '@/store/units';
import { light, T } from '@/ui';

import { commas } from '../feed/labels';
import { summaryNum, typedTitle } from '../feed/post-summary';
import { openPhotos } from './open-photos';
import { photoLook } from './photo-look';

export interface LiftPhoto extends PhotoPage {
  /** Its media path, or its address on this device; none while it can't be opened. */
  src?: string;
}

/**
 * `gap` is the space between the figures and the others are font sizes. Line heights are added on
 * where they are used: a `value` of 22 gets 28.
 */
const SIZES = {
  upright: { value: 18, unit: 12, top: 13, gap: 12 },
  wide: { value: 22, unit: 13, top: 14, gap: 16 },
};

interface LiftPhotoStripProps {
  post: FeedPost;
  /** A line of the workout's top sets. */
  top?: string;
  /**
   * Needs at least one page, since with none the current page would come out as -1. `LiftPhotos`
   * draws the strip only when it has some.
   */
  pages: readonly LiftPhoto[];
}

/** The photos of a workout, with its figures over them. */
export function LiftPhotoStrip({ post, top, pages }: LiftPhotoStripProps) {
  const [index, setIndex] = useState(0);
  // The list can get shorter while a late page is showing. With index 3 and two pages left, this
  // gives 1, the last one.
  const page = Math.min(index, pages.length - 1);
  // Keys and known shapes are mapped from the same list, so the two arrays match by position.
  const { shapes } = usePhotoShapes(
    pages.map(shapeKey),
    pages.map(({ shape }) => shape),
  );
  const upright = isUpright(shapes);
  const size = upright ? SIZES.upright : SIZES.wide;
  // The title adds up to two lines to the overlay, so the shade behind it grows from 150 to 200.
  const title = typedTitle(post);
  const several = pages.length > 1;
  // Positions among the pages and among the sources can differ, as pages without `src` are left
  // out of the sources. Of three pages where the second has none, a tap on the third (at 2) opens
  // place 1 of two sources.
  const open = (at: number) => {
    const sources = pages.flatMap(({ src }) => src ?? []);
    const place = sources.indexOf(pages[at]?.src ?? '');
    // A page that isn't among the sources gets -1, and its tap does nothing.
    if (place >= 0) openPhotos(sources, place);
  };
  return (
    <View style={styles.column}>
      <View style={upright ? photoLook.upright : photoLook.edgeToEdge}>
        <PhotoPager
          pages={pages}
          index={page}
          onIndex={setIndex}
          label={(at) => `Post-lift photo${several ? ` ${at + 1} of ${pages.length}` : ''}`}
          onOpen={open}
        />
        {several && <PhotoTag label={`${page + 1} / ${pages.length}`} style={styles.count} />}
        <LinearGradient
          colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.62)']}
          style={[styles.shade, { height: title ? 200 : 150 }]}
        />
        <View style={styles.overlay}>
          {title && (
            <T
              numberOfLines={2}
              style={[styles.title, { fontSize: size.top + 5, lineHeight: size.top + 10 }]}
            >
              {title}
            </T>
          )}
          <Figures post={post} size={size} />
          {top && (
            <T numberOfLines={2} style={[styles.top, { fontSize: size.top, lineHeight: size.top + 5 }]}>
              {top}
            </T>
          )}
        </View>
      </View>
      {several && (
        <View aria-hidden style={styles.dots}>
          {pages.map(({ key }, at) => (
            <View
              key={key}
              style={[styles.dot, { backgroundColor: at === page ? light.accent : light.hairline }]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Each figure is keyed by its unit, which differs between time, volume and sets.
 */
function Figures({ post, size }: { post: FeedPost; size: (typeof SIZES)['wide'] }) {
  const unit = useMassUnit();
  const minutes = summaryNum(post, 'durationMin');
  const volume = summaryNum(post, 'volumeLb') ?? 0;
  const sets = summaryNum(post, 'sets');
  // Minutes and sets are dropped only when they are missing, so 0 sets would show; a volume of 0
  // is left out.
  const figures = [
    minutes !== undefined && { value: String(Math.round(minutes)), unit: 'min' },
    volume > 0 && { value: commas(wholeMass(volume, unit)), unit },
    sets !== undefined && { value: String(sets), unit: nounFor(sets, 'set') },
  ].filter((figure) => !!figure);
  return (
    <View style={[styles.figures, { columnGap: size.gap }]}>
      {figures.map((figure) => (
        <T key={figure.unit} num style={[styles.value, { fontSize: size.value, lineHeight: size.value + 6 }]}>
          {figure.value}
          <T style={[styles.unit, { fontSize: size.unit }]}>{` ${figure.unit}`}</T>
        </T>
      ))}
    </View>
  );
}

/**
 * The shade and the overlay let touches through. Without that they would catch the swipes and taps
 * meant for the pager beneath them.
 */
const styles = StyleSheet.create({
  column: { gap: 10 },
  count: { top: 12, right: 12 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  overlay: { position: 'absolute', left: 16, right: 16, bottom: 14, gap: 4, pointerEvents: 'none' },
  title: { color: light.onAccent, fontWeight: '700' },
  figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
  value: { color: light.onAccent, fontWeight: '700' },
  unit: { color: 'rgba(255,255,255,0.8)', fontWeight: '600' },
  top: { color: 'rgba(255,255,255,0.85)', fontWeight: '600' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
