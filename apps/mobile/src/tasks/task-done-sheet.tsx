/*
 * Shows the shared NotBuiltYet view, titled Task done, with a check.
 */
import { NotBuiltYet } from '@/ui';

export const TaskDoneSheet = () => <NotBuiltYet title="Task done" icon="check" />;
