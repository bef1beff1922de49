export { ModesScreen as default } from '@/modes/modes-screen';
