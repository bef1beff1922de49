import type { Fill } from './person';

export const fillGym: Fill = async () => ({});
