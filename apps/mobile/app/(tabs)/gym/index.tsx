export { GymScreen as default } from '@/gym/gym-screen';
