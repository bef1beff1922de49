/*
 * Serves each id under lock/place with PlaceScreen, imported on demand.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/places/screens'), 'PlaceScreen');
