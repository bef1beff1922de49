export { RoutineScreen } from './routine-screen';
export { RoutinesScreen } from './routines-screen';
