export { HistoryScreen } from './history-screen';
export { ProgressScreen } from './progress-screen';
export { RecentScreen } from './recent-screen';
