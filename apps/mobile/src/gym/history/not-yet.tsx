/*
 * Shows a titled notice in place of the history, progress and workout screens.
 */
import { NotBuiltYet } from '@/ui';

export const HistoryScreen = () => <NotBuiltYet title="History" icon="history" />;
export const ProgressScreen = () => <NotBuiltYet title="Progress" icon="trend" />;
export const SummaryScreen = () => <NotBuiltYet title="Workout" icon="dumbbell" />;
