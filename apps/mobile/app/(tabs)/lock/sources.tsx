/*
 * Route for SourcesScreen; loading the route does not itself load the screen.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/sources/screens'), 'SourcesScreen');
