import type { Fill } from './person';

export const fillFood: Fill = async () => ({ '/meal-setup/[step]': '/meal-setup/intro' });
