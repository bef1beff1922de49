export { MealCameraScreen } from './camera/meal-camera-screen';
export { MealPhotoScreen } from './result/meal-photo-screen';
