/*
 * Serves each id under lock/apps with AppsScreen, imported on demand.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/modes/screens'), 'AppsScreen');
