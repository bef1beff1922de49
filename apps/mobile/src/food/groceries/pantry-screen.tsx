import { NotBuiltYet } from '@/ui';

export const PantryScreen = () => <NotBuiltYet title="Pantry" icon="utensils" />;
