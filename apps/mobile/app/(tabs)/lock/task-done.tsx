export { TaskDoneSheet as default } from '@/tasks/task-done-sheet';
