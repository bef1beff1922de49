import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/block-pairing/screens'), 'PairScreen');
