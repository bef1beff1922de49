export { LockScreen as default } from '@/focus/home/lock-screen';
