/*
 * Route for LengthSheet, with the import held back in a function.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/focus/home/screens'), 'LengthSheet');
