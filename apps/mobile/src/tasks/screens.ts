export { TaskDoneSheet } from './task-done-sheet';
