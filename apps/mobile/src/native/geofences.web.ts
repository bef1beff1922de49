import type { Geofences } from './geofences';

export type * from './geofences';

export const geofences: Geofences | null = null;
