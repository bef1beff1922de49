/*
 * Turns the motion helpers into CSS values for styles on the web: keyframes with their transforms
 * written out, `cubic-bezier` strings and transition properties. The moving views are the plain
 * ones from React Native, since the browser itself runs the motion.
 */
import type { ViewStyle } from 'react-native';

import type { Keyframes, Moved } from './moving';

export { Pressable as MovingPressable, View as MovingView } from 'react-native';

/**
 * Each frame keeps its other styles and has its transform list joined into one string. `[{
 * translateY: 8 }, { scale: 0.9 }]` becomes `translateY(8px) scale(0.9)`: bare numbers get `px`
 * except for scales, and strings such as `45deg` stay as they are.
 */
export const keyframes = (frames: Keyframes): ViewStyle => ({
  animationKeyframes: Object.fromEntries(
    Object.entries(frames).map(([at, { transform, ...rest }]) => [
      at,
      { ...rest, transform: cssTransform(transform) },
    ]),
  ),
});

// The web's style sheets write the transforms of styles, but not those inside keyframes.
const cssTransform = (transform: Keyframes[string]['transform']) =>
  Array.isArray(transform)
    ? transform
        .flatMap((step) => Object.entries(step))
        .map(
          ([name, value]) =>
            `${name}(${typeof value === 'number' && !name.startsWith('scale') ? `${value}px` : value})`,
        )
        .join(' ')
    : transform;

export const curve = (x1: number, y1: number, x2: number, y2: number) =>
  `cubic-bezier(${x1}, ${y1}, ${x2}, ${y2})`;

export const easeOutCurve = curve(0.23, 1, 0.32, 1);

/**
 * CSS wants hyphenated names here, so `backgroundColor` becomes `background-color`. Only the first
 * capital is replaced, which is enough because no name in `Moved` has more than one.
 */
export const glide = (duration: number, ...properties: Moved[]): ViewStyle => ({
  transitionProperty: properties
    .map((name) => name.replace(/[A-Z]/, (letter) => `-${letter.toLowerCase()}`))
    .join(', '),
  transitionDuration: `${duration}ms`,
  transitionTimingFunction: easeOutCurve,
});
