/*
 * Route for LoginScreen, whose module loads when lazyScreen calls the import.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/sign-in/screens'), 'LoginScreen');
