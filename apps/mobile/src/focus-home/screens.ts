export { LengthSheet } from './length-sheet';
export { LockScreen } from './lock-screen';
