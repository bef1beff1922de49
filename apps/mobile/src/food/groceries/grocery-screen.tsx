import { NotBuiltYet } from '@/ui';

export const GroceryScreen = () => <NotBuiltYet title="Grocery list" icon="list" />;
