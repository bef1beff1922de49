export { RoutineScreen as default } from '@/routines/routine-screen';
