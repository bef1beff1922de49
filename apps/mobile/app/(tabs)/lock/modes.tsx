/*
 * Route for ModesScreen, whose module loads when lazyScreen calls the import.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/focus/modes/screens'), 'ModesScreen');
