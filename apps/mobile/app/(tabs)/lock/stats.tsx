export { ActivityScreen as default } from '@/activity/activity-screen';
