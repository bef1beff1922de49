import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { dur, haptic, Photo, type PhotoSource, Press, SideScroll, useMotion } from '@/ui';
import { glide, MovingView } from '@/ui/moving';

import { frameShape, photoKey, type Shape, usePhotoShapes } from './photo-shapes';

export interface PhotoPage {
  /** Tells it from the others. */
  key: string;
  source: PhotoSource;
  /** As far as it is known before the photo has loaded. */
  shape?: Shape;
}

export interface PhotoPagerProps {
  pages: readonly PhotoPage[];
  index: number;
  onIndex: (index: number) => void;
  /** Names a page for screen readers. */
  label: (index: number) => string;
  onOpen?: (index: number) => void;
}

/** By what a page's shape is remembered: a photo of this device has no address before it is read. */
export const shapeKey = ({ key, source }: PhotoPage) =>
  /^(data:|file:|$)/.test(source.uri) ? key : photoKey(source);

/** Photos side by side, in a frame that takes the shape of the one on show. */
export function PhotoPager({ pages, index, onIndex, label, onOpen }: PhotoPagerProps) {
  const keys = pages.map(shapeKey);
  const { shapes, learn } = usePhotoShapes(
    keys,
    pages.map(({ shape }) => shape),
  );
  const { reduce } = useMotion();
  const [width, setWidth] = useState(0);
  const scroller = useRef<ScrollView>(null);
  const shown = useRef(0);
  const current = Math.min(index, pages.length - 1);
  const ratio = frameShape([shapes[current]]);

  useEffect(() => {
    if (width === 0 || current === shown.current) return;
    shown.current = current;
    scroller.current?.scrollTo({ x: current * width, animated: !reduce });
  }, [current, width, reduce]);

  const settle = (x: number) => {
    const page = Math.min(Math.round(x / Math.max(1, width)), pages.length - 1);
    if (page === shown.current) return;
    shown.current = page;
    haptic.tick();
    onIndex(page);
  };
  return (
    <MovingView
      dataSet={{ ring: '' }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[
        styles.frame,
        width ? { height: width / ratio } : { aspectRatio: ratio },
        !reduce && width > 0 && glide(dur.ease, 'height'),
      ]}
    >
      <SideScroll
        ref={scroller}
        pagingEnabled
        scrollEnabled={pages.length > 1}
        // Where no photo takes the keyboard's focus, the arrow keys turn the pages.
        tabIndex={!onOpen && pages.length > 1 ? 0 : undefined}
        // As wide as a page: the frame may be a part of a point wider, and show a hair of the next photo.
        style={width > 0 && { width }}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => {
          const { x } = nativeEvent.contentOffset;
          // A page counts once it has all but arrived: the web tells no end of a swipe.
          if (width > 0 && Math.abs(x / width - Math.round(x / width)) < 0.02) settle(x);
        }}
      >
        {pages.map(({ key, source }, page) => {
          const photo = (
            <Photo
              source={source}
              fit="contain"
              label={onOpen ? undefined : label(page)}
              onRatio={learn(keys[page] ?? key)}
              style={{ width, height: width / frameShape([shapes[page]]) }}
            />
          );
          if (!onOpen) return <View key={key}>{photo}</View>;
          return (
            <Press
              key={key}
              aria-label={label(page)}
              accessibilityHint="Opens the whole photo"
              onPress={() => onOpen(page)}
            >
              {photo}
            </Press>
          );
        })}
      </SideScroll>
    </MovingView>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', alignItems: 'center', overflow: 'hidden' },
});
