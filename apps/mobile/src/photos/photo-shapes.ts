import { clamp } from '@brovik/shared';
import { useCallback, useMemo } from 'react';

import { copyFor, createFor, forEachUser } from '@/store/owner';
import type { PhotoSource } from '@/ui';

/** A photo's width over its height. */
export type Shape = number;

const UNKNOWN: Shape = 0.75;
const [NARROWEST, WIDEST] = [0.45, 2];
/** The share of the width that a set of upright photos takes. */
export const UPRIGHT_SCALE = 0.7;

/** The shape of a frame that holds these photos: the narrowest that is known. */
export function frameShape(shapes: readonly (Shape | undefined)[]): Shape {
  const known = shapes.filter((shape) => !!shape) as Shape[];
  return clamp(known.length > 0 ? Math.min(...known) : UNKNOWN, NARROWEST, WIDEST);
}

export const isUpright = (shapes: readonly (Shape | undefined)[]) => frameShape(shapes) < 1;

export const photoKey = (source: PhotoSource | string) => (typeof source === 'string' ? source : source.uri);

const KEPT = 400;
const SAVE_AFTER = 1000;
const stored = copyFor<[string, Shape][]>('brovik.photoShapes.v1');

/** What has been learned, the latest last: a frame has its form before its photo has loaded. */
const useLearned = createFor<{ shapes: ReadonlyMap<string, Shape> }>('account', () => ({
  shapes: new Map(),
}));

forEachUser(async (still) => {
  const pairs = await stored.read();
  if (!still()) return;
  const kept = Array.isArray(pairs) ? pairs.filter(([, shape]) => shape > 0) : [];
  if (kept.length > 0) useLearned.setState(({ shapes }) => ({ shapes: new Map([...kept, ...shapes]) }));
});

let saving: ReturnType<typeof setTimeout> | undefined;

function learnShape(key: string, shape: Shape) {
  const { shapes } = useLearned.getState();
  if (shapes.get(key) === shape) return;
  const next = new Map(shapes);
  next.delete(key);
  useLearned.setState({ shapes: next.set(key, shape) });
  clearTimeout(saving);
  saving = setTimeout(save, SAVE_AFTER);
}

/** A photo of this device carries all its bytes in its address: that is none to remember it by. */
const save = () =>
  stored.write([...useLearned.getState().shapes].filter(([key]) => !key.startsWith('data:')).slice(-KEPT));

/** The shapes of photos by their keys, as learned or else as given, and what learns one when it has loaded. */
export function usePhotoShapes(keys: readonly string[], given: readonly (Shape | undefined)[] = []) {
  const known = useLearned(({ shapes }) => keys.map((key) => shapes.get(key) ?? '').join());
  const fallback = given.map((shape) => shape ?? '').join();
  const shapes = useMemo(() => {
    const others = fallback.split(',');
    return known.split(',').map((shape, index) => Number(shape || others[index]) || undefined);
  }, [known, fallback]);
  const learn = useCallback((key: string) => (shape: Shape) => learnShape(key, shape), []);
  return { shapes, learn };
}
