export { SquadStack as default } from '@/friends/squad-stack';

/**
 * A link deep into squad gets index beneath it to go back to.
 */
export const unstable_settings = { anchor: 'index' };
