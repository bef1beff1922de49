export { RoutinesScreen as default } from '@/routines/routines-screen';
