export { GymLockScreen } from './gym-lock-screen';
export { PlaceScreen } from './place-screen';
