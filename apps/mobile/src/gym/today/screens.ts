export { GymScreen } from './gym-screen';
