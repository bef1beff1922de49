export { RingingScreen as default } from '@/alarms/ringing-screen';
