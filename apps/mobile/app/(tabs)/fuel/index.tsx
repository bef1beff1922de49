export { FoodScreen as default } from '@/food/food-screen';
