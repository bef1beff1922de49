export { SummaryScreen } from './summary-screen';
