/*
 * Route for LiftPhotosScreen, whose module loads when lazyScreen calls the import.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/gym/photos/screens'), 'LiftPhotosScreen');
