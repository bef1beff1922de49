// How a photo moves under the fingers. Each function also runs on the phone's animation thread.

const MAX_ZOOM = 4;
const DOUBLE_TAP_ZOOM = 2.5;

/** A photo's size on screen: 1 fits it into its area. The shifts are from the middle of that area. */
export interface Zoom {
  scale: number;
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

export const FITTED: Zoom = { scale: 1, x: 0, y: 0 };

export function isZoomed(scale: number): boolean {
  'worklet';
  return scale > 1.01;
}

/** The photo as it fits into the room; all of the room until its ratio is known. */
export function fittedSize(room: Size, ratio: number | undefined): Size {
  'worklet';
  if (!ratio) return room;
  return {
    width: Math.min(room.width, room.height * ratio),
    height: Math.min(room.height, room.width / ratio),
  };
}

function within(value: number, most: number): number {
  'worklet';
  // Adding 0 makes a plain one of the -0 that comes from -most.
  return Math.min(most, Math.max(-most, value)) + 0;
}

/** How far the photo may be moved before an edge of it comes into the room. */
export function mostShift(scale: number, photo: Size, room: Size): { x: number; y: number } {
  'worklet';
  return {
    x: Math.max(0, (photo.width * scale - room.width) / 2),
    y: Math.max(0, (photo.height * scale - room.height) / 2),
  };
}

/** Where the photo comes to rest from here. */
export function settled({ scale, x, y }: Zoom, photo: Size, room: Size): Zoom {
  'worklet';
  const next = Math.min(MAX_ZOOM, Math.max(1, scale));
  if (!isZoomed(next)) return { scale: 1, x: 0, y: 0 };
  const most = mostShift(next, photo, room);
  return { scale: next, x: within(x, most.x), y: within(y, most.y) };
}

/** Beyond its limits a pinch goes on with less and less effect. */
export function softScale(scale: number): number {
  'worklet';
  if (scale < 1) return 1 - 0.4 * (1 - scale);
  return scale > MAX_ZOOM ? MAX_ZOOM + 0.2 * (scale - MAX_ZOOM) : scale;
}

interface Point {
  x: number;
  y: number;
}

/** The zoom of a pinch: what was first under the fingers stays under them. Points are from the area's middle. */
export function pinched(start: Zoom, from: Point, to: Point, by: number): Zoom {
  'worklet';
  const scale = softScale(start.scale * by);
  const grown = scale / start.scale;
  return {
    scale,
    x: to.x - grown * (from.x - start.x),
    y: to.y - grown * (from.y - start.y),
  };
}

/** A double tap zooms in on its place, or out again. */
export function doubleTapped({ scale }: Zoom, at: Point, photo: Size, room: Size): Zoom {
  'worklet';
  if (isZoomed(scale)) return { scale: 1, x: 0, y: 0 };
  const away = 1 - DOUBLE_TAP_ZOOM;
  return settled({ scale: DOUBLE_TAP_ZOOM, x: at.x * away, y: at.y * away }, photo, room);
}
