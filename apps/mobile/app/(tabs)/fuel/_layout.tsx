export { FuelStack as default } from '@/food/fuel-stack';

/**
 * A link deep into fuel gets index beneath it to go back to.
 */
export const unstable_settings = { anchor: 'index' };
