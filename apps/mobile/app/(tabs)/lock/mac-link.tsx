/*
 * Route for LinkScreen; loading the route does not itself load the screen.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/focus/computer-link/screens'), 'LinkScreen');
