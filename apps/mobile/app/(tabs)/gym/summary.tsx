/*
 * Route for SummaryScreen, with the import held back in a function.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/gym/summary/screens'), 'SummaryScreen');
