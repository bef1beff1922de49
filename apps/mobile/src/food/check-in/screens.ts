export { CheckinDetail } from './check-in-detail';
export { CheckinSheet } from './check-in-sheet';
