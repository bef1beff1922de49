/*
 * Draws what marks the camera's picture without being pressed: the corners around the plate, the
 * outline of a barcode and a passing hint. The corners and the outline take their place from a box
 * of the caller's, whereas the hint times its own end. All three let touches through to what lies
 * beneath.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { filmColors, T } from '@/ui';
import { glide, MovingView } from '@/ui/moving';

import type { Box } from './guide-box';

/**
 * Each name is also the key of a style below, which sets the corner's place and its two borders.
 */
const CORNERS = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const;

/** Four corners around the place for the plate. */
export const FrameGuide = ({ box: { x, y, width, height } }: { box: Box }) => (
  <View style={[styles.guide, { left: x, top: y, width, height }]}>
    {CORNERS.map((corner) => (
      <View key={corner} style={[styles.corner, styles[corner]]} />
    ))}
  </View>
);

/**
 * Room between the code and its outline, on each side. A box at 100, 200 of 180 by 60 is outlined
 * from 92, 192 at 196 by 76.
 */
const AROUND = 8;

/** Where on the picture the barcode is that was read. */
export const CodeOutline = ({ box }: { box: Box }) => (
  <View
    style={[
      styles.code,
      {
        left: box.x - AROUND,
        top: box.y - AROUND,
        width: box.width + 2 * AROUND,
        height: box.height + 2 * AROUND,
      },
    ]}
  />
);

/**
 * The hint is fully there for 3000 ms, fades for 400 and is gone at 3400.
 */
const HINT_MS = 3000;
const FADE_MS = 400;

/** Tells once that the camera reads barcodes too, and goes by itself. */
export function BarcodeHint({ top }: { top: number }) {
  const [stage, setStage] = useState<'shown' | 'fading' | 'gone'>('shown');
  // Both timers start at mount and run once. Clearing them keeps a hint that is taken away early
  // from setting its state afterwards.
  useEffect(() => {
    const fade = setTimeout(() => setStage('fading'), HINT_MS);
    const end = setTimeout(() => setStage('gone'), HINT_MS + FADE_MS);
    return () => {
      clearTimeout(fade);
      clearTimeout(end);
    };
  }, []);
  // Fading is a stage of its own because the view has to stay mounted for its opacity to glide to
  // 0.
  if (stage === 'gone') return null;
  return (
    <MovingView style={[styles.hint, { top }, stage === 'fading' && styles.faded]}>
      <View style={styles.dot} />
      <T v="sub" style={styles.hintText}>
        Barcodes scan on their own
      </T>
    </MovingView>
  );
}

const line = { borderColor: filmColors.ink };

/**
 * The glide of the hint lasts as long as the stage that shows it; a longer one would be cut off.
 */
const styles = StyleSheet.create({
  guide: { position: 'absolute', pointerEvents: 'none' },
  corner: { position: 'absolute', width: 40, height: 40, ...line },
  topLeft: { left: 0, top: 0, borderLeftWidth: 4, borderTopWidth: 4, borderTopLeftRadius: 16 },
  topRight: { right: 0, top: 0, borderRightWidth: 4, borderTopWidth: 4, borderTopRightRadius: 16 },
  bottomLeft: { left: 0, bottom: 0, borderLeftWidth: 4, borderBottomWidth: 4, borderBottomLeftRadius: 16 },
  bottomRight: {
    right: 0,
    bottom: 0,
    borderRightWidth: 4,
    borderBottomWidth: 4,
    borderBottomRightRadius: 16,
  },
  code: {
    position: 'absolute',
    borderWidth: 3,
    borderRadius: 10,
    borderColor: '#FFD60A',
    pointerEvents: 'none',
  },
  hint: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 34,
    paddingHorizontal: 14,
    borderRadius: 17,
    backgroundColor: filmColors.glass,
    pointerEvents: 'none',
    ...glide(FADE_MS, 'opacity'),
  },
  faded: { opacity: 0 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#34C759' },
  hintText: { color: filmColors.ink, fontWeight: '500' },
});
