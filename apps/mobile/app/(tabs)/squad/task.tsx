/*
 * Route for TaskCompose, whose module loads when lazyScreen calls the import.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/tasks/screens'), 'TaskCompose');
