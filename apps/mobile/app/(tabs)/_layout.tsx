export { TabLayout as default } from '@/tabs/tab-layout';

/**
 * Keeps the lock tab beneath a link that opens another tab.
 */
export const unstable_settings = { anchor: 'lock' };
