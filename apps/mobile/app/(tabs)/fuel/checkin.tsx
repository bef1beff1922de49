/*
 * Route for CheckinSheet, whose module loads when lazyScreen calls the import.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/food/check-in/screens'), 'CheckinSheet');
