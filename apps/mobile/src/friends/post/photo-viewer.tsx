/*
 * Shows the photos that a link asks for as full-screen pages side by side, each in a frame that
 * can zoom. The link's parameters become pages once, on the first render. From then on the scroll
 * position decides which page is the current one, and that index drives the caption, the arrow
 * keys and the tab order. While a photo is zoomed, swiping and the arrow keys don't turn the page.
 * A link that asks for no photos leads to the squad's page.
 */
import { Redirect, useLocalSearchParams } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { mediaSource } from '@/api/media';
import { useKeys } from '@/native/keys';
import { usePhotoShapes } from '@/photos';
import { ViewerClose } from '@/photos/viewer-close';
import type { Size } from '@/photos/zoom';
import { ZoomPhoto } from '@/photos/zoom-photo';
import { FullView, light, Photo, SideScroll, T, useCloseTo } from '@/ui';

import { useCheckinClose } from './checkin-watch';
import { type ViewerParams, viewerPages } from './photo-pages';

/** What the photo leaves free of the screen, besides its safe area. */
const [ABOVE, BELOW] = [56, 16];

const LATE_MS = 2000;

/** Says after a while why there is nothing but black. */
function NotLoaded() {
  const [isLate, setIsLate] = useState(false);
  // setTimeout hands its third argument on, so setIsLate is called with true after 2000 ms. The
  // timer is cleared because this goes away as soon as its photo has loaded, often before the time
  // is up.
  useEffect(() => {
    const timer = setTimeout(setIsLate, LATE_MS, true);
    return () => clearTimeout(timer);
  }, []);
  return (
    isLate && (
      <T center style={styles.notLoaded}>
        This photo hasn't loaded yet.
      </T>
    )
  );
}

/** The photos of a post, full screen. */
export function PhotoViewer() {
  const params = useLocalSearchParams() as ViewerParams;
  // Only the first render reads the parameters, so `pages` stays the same array and the memo of
  // its paths below holds.
  const [{ pages, start }] = useState(() => viewerPages(params));
  // Follows the scroll offset, rounded to the nearest page: at a width of 400, an offset of 620 is
  // 1.55 pages and counts as page 2.
  const [page, setPage] = useState(start);
  const [zoomed, setZoomed] = useState(false);
  const [loaded, setLoaded] = useState<readonly string[]>([]);
  // In a wide window the app is a column of it.
  const [{ width, height }, setSize] = useState<Size>(useWindowDimensions());
  const { top, bottom } = useSafeAreaInsets();
  const scroller = useRef<ScrollView>(null);
  const close = useCloseTo('/squad');
  // Only scrolls; `page` then follows from onScroll. An index before the first or after the last
  // page finds nothing in `pages`, so the arrow keys stop at both ends.
  const turnTo = (next: number) =>
    !zoomed && pages[next] && scroller.current?.scrollTo({ x: next * width, animated: true });
  const { shapes, learn } = usePhotoShapes(useMemo(() => pages.map(({ src }) => src), [pages]));
  useCheckinClose(params.author, params.scan, close);
  useKeys({
    Escape: close,
    ArrowLeft: () => turnTo(page - 1),
    ArrowRight: () => turnTo(page + 1),
  });

  // Not by `contentOffset`, which the web doesn't know; and again when the window changes.
  const place = useRef(page);
  // Kept in a ref so that the layout effect can read the current page without depending on it.
  // With `page` as a dependency, the effect would jump without animation during every turn. Page 2
  // lies at 800 for a width of 400, but at 1000 for a width of 500.
  place.current = page;
  useLayoutEffect(() => scroller.current?.scrollTo({ x: place.current * width, animated: false }), [width]);

  // Stands after all the hooks, since React needs the same hooks to run on each render.
  if (pages.length === 0) return <Redirect href="/squad" />;
  const caption = pages[page]?.caption;
  return (
    <FullView name="Photos" style={styles.screen} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      <StatusBar style="light" />
      <SideScroll
        ref={scroller}
        pagingEnabled
        scrollEnabled={!zoomed && pages.length > 1}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        style={styles.screen}
      >
        {pages.map(({ src, label }, index) => (
          <ZoomPhoto
            key={src}
            width={width}
            height={height}
            top={top + ABOVE}
            bottom={bottom + BELOW}
            ratio={shapes[index]}
            label={label}
            tabIndex={index === page ? 0 : -1}
            onTap={close}
            onZoom={setZoomed}
          >
            {!loaded.includes(src) && <NotLoaded />}
            <Photo
              source={mediaSource(src)}
              fit="contain"
              onRatio={(ratio) => {
                // A photo reports its ratio once it is there, so the same call sets the shape of
                // its frame and takes the NotLoaded text away.
                learn(src)(ratio);
                setLoaded((before) => [...before, src]);
              }}
              style={StyleSheet.absoluteFill}
            />
          </ZoomPhoto>
        ))}
      </SideScroll>
      {caption && (
        <T v="h3" center aria-live="polite" style={[styles.caption, { top: top + 13 }]}>
          {caption}
        </T>
      )}
      <ViewerClose onPress={close} />
    </FullView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  notLoaded: { position: 'absolute', top: '45%', left: 32, right: 32, color: light.onAccent },
  caption: { position: 'absolute', left: 64, right: 64, color: light.onAccent, pointerEvents: 'none' },
});
