export { GymStack as default } from '@/gym/gym-stack';

/**
 * A link deep into gym gets index beneath it to go back to.
 */
export const unstable_settings = { anchor: 'index' };
