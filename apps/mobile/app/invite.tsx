import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/friends/people/screens'), 'InviteScreen');
