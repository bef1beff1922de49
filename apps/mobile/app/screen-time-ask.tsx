export { ScreenTimeAskSheet as default } from '@/friends/screen-time-ask-sheet';
