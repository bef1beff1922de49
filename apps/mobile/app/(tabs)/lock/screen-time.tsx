export { ScreenTimeSheet as default } from '@/activity/screen-time-sheet';
