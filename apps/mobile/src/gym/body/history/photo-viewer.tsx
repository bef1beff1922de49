/*
 * Shows a set of photos edge to edge in an overlay, one horizontal page per photo, with an
 * optional row of date chips and a retake button. The pager holds the current page as state, but
 * the scroll position drives it: a swipe, an arrow key or the first placement moves the scroller,
 * and its scroll events decide when a page counts as turned. That moment gives the haptic tick and
 * tells the caller the pose. The caller owns the photos and dates and swaps them through props,
 * using `listKey` to restart the pager.
 */
import { dotted, POSE_LABEL, type ScanPose } from '@brovik/shared';
import { StatusBar } from 'expo-status-bar';
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useKeys } from '@/native/keys';
import { ViewerClose } from '@/photos/viewer-close';
import { BrovikIcon, filmColors, haptic, light, Photo, Press, SideScroll, T } from '@/ui';
import { Overlay } from '@/ui/overlay/overlay';

import type { PosePhoto } from '../check-in/review-tiles';

/** What the photo leaves free: the title line, and below it what stands there. */
const [ABOVE, BELOW, BELOW_BUTTONS] = [56, 16, 96];

/**
 * One chip in the date row. The caller decides which is `on`; the chip itself keeps no state.
 */
export interface DateChipItem {
  key: string;
  label: string;
  on: boolean;
  onPress: () => void;
}

export interface ScanPhotoViewerProps {
  /**
   * Each pose may occur once at most, as the pose is the React key of its page.
   */
  photos: readonly PosePhoto[];
  /** The page to begin with. */
  at: number;
  /**
   * Runs for a tap on a photo page as well as for the close button and the overlay's own close
   * request.
   */
  onClose: () => void;
  /**
   * Left out, no retake button is drawn, and without dates the photo may also reach further down.
   */
  onRetake?: (pose: ScanPose) => void;
  /** Stands before each page's pose. */
  title?: string;
  /** Other check-ins to look at; one alone is not offered. */
  dates?: readonly DateChipItem[];
  /** With another key the pages begin anew at `at`. */
  listKey?: string;
  /** Told each pose that the user turns to. */
  onPage?: (pose: ScanPose) => void;
}

/** Check-in photos full screen, a page for each pose. */
export function ScanPhotoViewer({ onClose, dates = [], listKey, ...pages }: ScanPhotoViewerProps) {
  const { bottom } = useSafeAreaInsets();
  // Decides both whether the chip row is drawn and, passed to the pager, whether the photo ends
  // higher to leave room for it.
  const hasDates = dates.length > 1;
  return (
    <Overlay label="Check-in photos" onRequestClose={onClose}>
      <StatusBar style="light" />
      <View style={styles.screen}>
        <ViewerPager key={listKey} {...pages} onClose={onClose} hasDates={hasDates} />
        {hasDates && (
          <View style={[styles.dates, { bottom: bottom + 10 }]}>
            <T v="cap" center style={styles.dim}>
              Swipe for the other poses · tap a date for this pose then
            </T>
            <SideScroll reach={16} contentContainerStyle={styles.dateLine}>
              {dates.map(({ key, ...chip }) => (
                <DateChip key={key} {...chip} />
              ))}
            </SideScroll>
          </View>
        )}
        <ViewerClose onPress={onClose} />
      </View>
    </Overlay>
  );
}

/**
 * The pager needs to know only that dates are shown, not which. `listKey` is used up as its React
 * key, so a new one mounts a fresh pager.
 */
type PagerProps = Omit<ScanPhotoViewerProps, 'dates' | 'listKey'> & { hasDates: boolean };

function ViewerPager({ photos, at, onClose, onRetake, title, onPage, hasDates }: PagerProps) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const scroller = useRef<ScrollView>(null);
  // `at` is read on mount only. A later change of `at` alone turns no page; it takes a new
  // `listKey` as well.
  const [page, setPage] = useState(at);
  // Only scrolls; `page` follows through `settle` once the scroller arrives. Before the first page
  // and past the last there is no photo, so nothing moves. A second key press during the animation
  // still counts from the old `page` and aims at the same neighbour.
  const turnTo = (next: number) =>
    photos[next] && scroller.current?.scrollTo({ x: next * width, animated: true });
  useKeys({ ArrowLeft: () => turnTo(page - 1), ArrowRight: () => turnTo(page + 1) });

  // Turns a scroll offset into a page. With a width of 400, an offset of 390 is 0.975 pages, 0.025
  // short of page 1, and is ignored; 396 is 0.99 and counts. Further events on the same page stop
  // at the comparison with `page`, so a turn ticks and reports once. The jump to the starting page
  // is silent for the same reason.
  const settle = (offset: number) => {
    const next = Math.round(offset / width);
    // The web tells no end of a swipe: a page counts once it has all but arrived.
    if (Math.abs(offset / width - next) > 0.02 || next === page) return;
    setPage(next);
    haptic.tick();
    const photo = photos[next];
    if (photo) onPage?.(photo.pose);
  };
  // The distance from the screen's lower edge to the photo. With a bottom inset of 34 it is 130
  // when a button or the dates stand there, else 50.
  const free = bottom + (onRetake || hasDates ? BELOW_BUTTONS : BELOW);
  return (
    <SideScroll
      ref={scroller}
      pagingEnabled
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => settle(nativeEvent.contentOffset.x)}
      // Not by `contentOffset`, which the web doesn't know.
      onLayout={() => scroller.current?.scrollTo({ x: page * width, animated: false })}
      style={styles.fill}
    >
      {photos.map(({ pose, uri }, index) => {
        const place = `${index + 1} of ${photos.length}`;
        // To one that is not on show, Tab would turn back.
        const tabIndex = index === page ? 0 : -1;
        // Pages take the window's width, the same number that `settle` divides by and `turnTo`
        // multiplies by. Were they to differ, offsets would no longer fall on whole pages.
        return (
          <View key={pose} style={{ width, height }}>
            <Press
              aria-label={`${POSE_LABEL[pose]} photo, ${place}. Tap to close.`}
              onPress={onClose}
              tabIndex={tabIndex}
              style={[StyleSheet.absoluteFill, styles.page]}
            >
              <Photo
                source={{ uri }}
                fit="contain"
                style={{ position: 'absolute', left: 0, right: 0, top: top + ABOVE, bottom: free }}
              />
              <T
                v="h3"
                center
                numberOfLines={1}
                adjustsFontSizeToFit
                minimumFontScale={0.8}
                style={[styles.title, { top: top + 13 }]}
              >
                {dotted(title, POSE_LABEL[pose], place)}
              </T>
            </Press>
            {onRetake && (
              <View style={[styles.retake, { bottom: bottom + 28 }]}>
                <Press
                  aria-label={`Retake the ${POSE_LABEL[pose]} photo`}
                  onPress={() => onRetake(pose)}
                  tabIndex={tabIndex}
                  style={styles.pill}
                  pressedStyle={styles.pressed}
                >
                  <BrovikIcon name="repeat" size={17} color={light.onAccent} />
                  <T style={styles.pillText}>Retake this one</T>
                </Press>
              </View>
            )}
          </View>
        );
      })}
    </SideScroll>
  );
}

const DateChip = ({ label, on, onPress }: Omit<DateChipItem, 'key'>) => (
  <Press
    aria-label={`${label} check-in`}
    selected={on}
    feedback={on ? null : 'tick'}
    onPress={() => {
      // The chip of the date on show stays pressable but does nothing, and gives no tick either,
      // so the caller isn't asked to load what is already there.
      if (!on) onPress();
    }}
    style={[styles.chip, on && styles.chipOn]}
    pressedStyle={styles.pressed}
  >
    <T style={[styles.chipText, on && styles.chipTextOn]}>{label}</T>
  </Press>
);

/**
 * The `retake` strip spans the full width above the page, so it lets touches through with
 * `box-none`: a tap beside the pill still closes the viewer. In `dateLine`, `flexGrow` lets a few
 * chips sit centred while many still scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  fill: { flex: 1 },
  // It fills the screen, which would cut its focus ring off.
  page: { outlineOffset: -4, outlineColor: light.onAccent },
  title: { position: 'absolute', left: 64, right: 64, color: light.onAccent },
  pressed: { opacity: 0.6 },
  retake: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 44,
    paddingHorizontal: 18,
    borderRadius: 22,
    backgroundColor: filmColors.lightGlass,
    outlineColor: light.onAccent,
  },
  pillText: { fontSize: 16, fontWeight: '600', color: light.onAccent },
  dates: { position: 'absolute', left: 16, right: 16, gap: 10 },
  dim: { color: 'rgba(255,255,255,0.75)' },
  dateLine: { flexGrow: 1, justifyContent: 'center', gap: 8 },
  chip: {
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: 13,
    borderRadius: 17,
    backgroundColor: filmColors.lightGlass,
    outlineColor: light.onAccent,
  },
  chipOn: { backgroundColor: light.onAccent },
  chipText: { fontSize: 14, fontWeight: '600', color: light.onAccent },
  chipTextOn: { color: light.text },
});
