export { ExerciseScreen } from './exercise-screen';
export { PickerScreen } from './picker-screen';
export { VideoScreen } from './video-screen';
