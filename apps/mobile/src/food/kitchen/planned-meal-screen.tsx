import { NotBuiltYet } from '@/ui';

export const PlannedMealScreen = () => <NotBuiltYet title="Meal" icon="utensils" />;
