export { HistoryScreen, ProgressScreen, SummaryScreen } from './not-yet';
export { RecentScreen } from './recent-screen';
