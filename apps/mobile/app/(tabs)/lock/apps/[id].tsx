export { AppsScreen as default } from '@/modes/apps-screen';
