/*
 * Hands a search to the native module, with the point split into two numbers, or two nulls without
 * one. Without the module the answer is an empty list; a failed search rejects.
 */
import type { Point } from './location';
import { optionalModule } from './optional-module';

export type FoundPlace = Point & { name: string; address: string };

type PlaceSearchModule = {
  search(text: string, latitude: number | null, longitude: number | null): Promise<FoundPlace[]>;
};

const native = optionalModule<PlaceSearchModule>('PlaceSearch');

/** The phone's own map search. */
export const PlaceSearch = {
  available: () => native !== undefined,
  search: async (text: string, near: Point | null): Promise<FoundPlace[]> =>
    (await native?.search(text, near?.latitude ?? null, near?.longitude ?? null)) ?? [],
};
