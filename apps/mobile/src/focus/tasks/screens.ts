export { TaskCompose } from './task-compose';
export { TaskDoneSheet } from './task-done-sheet';
