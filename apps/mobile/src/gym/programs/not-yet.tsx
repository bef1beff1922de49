/*
 * Shows the shared placeholder under the plan's title and icon.
 */
import { NotBuiltYet } from '@/ui';

export const PlanScreen = () => <NotBuiltYet title="Your plan" icon="scan" />;
