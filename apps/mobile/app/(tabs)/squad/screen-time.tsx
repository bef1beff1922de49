/*
 * Route for ScreenTimeSheet, taken from another path than the lock tab's route.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/focus/activity/screens'), 'ScreenTimeSheet');
