/*
 * Route for WelcomeScreen, which the start route's redirect also leads to.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/onboarding/screens'), 'WelcomeScreen');
