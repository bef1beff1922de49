export { EmergencySheet as default } from '@/emergency/emergency-sheet';
