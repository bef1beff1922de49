/*
 * Route for PlanScreen, the one under gym/body, imported on demand.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/gym/body/plan/screens'), 'PlanScreen');
