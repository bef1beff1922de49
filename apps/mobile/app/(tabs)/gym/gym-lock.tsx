export { GymLockScreen as default } from '@/places/gym-lock-screen';
