/*
 * Serves each author and tl pair with ViewerScreen, imported on demand.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/timelapse/screens'), 'ViewerScreen');
