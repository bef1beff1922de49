export { AlarmEmergencySheet as default } from '@/alarms/alarm-emergency-sheet';
