import { NotBuiltYet } from '@/ui';

export const FoodScreen = () => <NotBuiltYet title="Food" icon="apple" />;
