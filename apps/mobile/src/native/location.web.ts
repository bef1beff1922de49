import type { LocationService } from './location';

export type * from './location';

/** The app never asks a computer where it is. */
export const locationService: LocationService | null = null;
