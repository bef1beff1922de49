export { AlarmScreen as default } from '@/alarms/alarm-screen';
