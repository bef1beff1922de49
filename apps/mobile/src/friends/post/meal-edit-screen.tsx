import { NotBuiltYet } from '@/ui';

export const MealEditScreen = () => <NotBuiltYet title="Edit meal" icon="utensils" />;
