/*
 * Serves each id under lock/schedule with RoutineScreen, imported on demand.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/routines/screens'), 'RoutineScreen');
