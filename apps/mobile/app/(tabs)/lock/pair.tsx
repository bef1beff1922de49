/*
 * Route for PairScreen, imported on demand from the block pairing screens.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/focus/block-pairing/screens'), 'PairScreen');
