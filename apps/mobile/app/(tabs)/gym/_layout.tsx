export { TabStack as default } from '@/tabs/tab-stack';

export const unstable_settings = { anchor: 'index' };
