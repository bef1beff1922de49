export { LockStack as default } from '@/focus/home/lock-stack';

/**
 * A link deep into lock gets index beneath it to go back to.
 */
export const unstable_settings = { anchor: 'index' };
