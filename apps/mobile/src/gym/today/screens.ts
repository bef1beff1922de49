export { ChangeSheet } from './change-sheet';
export { GymScreen } from './gym-screen';
export { PreviewScreen } from './preview-screen';
