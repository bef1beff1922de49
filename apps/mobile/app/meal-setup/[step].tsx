export { MealSetupScreen as default } from '@/meal-plan/meal-setup-screen';
