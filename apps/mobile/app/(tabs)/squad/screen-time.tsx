import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/activity/screens'), 'ScreenTimeSetup');
