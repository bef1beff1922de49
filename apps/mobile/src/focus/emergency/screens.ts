export { EmergencySheet } from './emergency-sheet';
