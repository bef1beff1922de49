/*
 * Shows NotFoundScreen, imported on demand, for paths no other route matches.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/launch/not-found-screen'), 'NotFoundScreen');
