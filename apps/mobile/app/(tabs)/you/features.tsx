/*
 * Route for FeaturesScreen, with the import held back in a function.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/profile/settings/screens'), 'FeaturesScreen');
