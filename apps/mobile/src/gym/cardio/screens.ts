export { CardioEditScreen } from './edit-screen';
export { CardioHowSheet } from './how-sheet';
export { CardioScreen } from './picker-screen';
export { RunDetailScreen } from './run-detail-screen';
export { CardioRunScreen } from './run-screen';
