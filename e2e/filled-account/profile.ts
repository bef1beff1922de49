/*
 * Needs nothing from the backend: it names the onboarding step to open.
 */
import type { Fill } from './person';

export const fillProfile: Fill = async () => ({ '/onboarding/[step]': '/onboarding/goals' });
