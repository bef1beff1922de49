export { LiftCompareScreen } from './compare-screen';
export { LiftPhotosScreen } from './lift-photos-screen';
