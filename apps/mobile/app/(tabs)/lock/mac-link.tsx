import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/computer-link/screens'), 'LinkScreen');
