import { NotBuiltYet } from '@/ui';

export const PlanSettingsScreen = () => <NotBuiltYet title="Meal prep settings" icon="sliders" />;
