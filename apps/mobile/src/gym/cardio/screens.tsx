/*
 * Both cardio screens show the same not-built-yet notice here.
 */
import { NotBuiltYet } from '@/ui';

export const CardioScreen = () => <NotBuiltYet title="Cardio" icon="activity" />;
export const CardioRunScreen = () => <NotBuiltYet title="Cardio" icon="activity" />;
