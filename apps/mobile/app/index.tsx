export { LaunchRedirect as default } from '@/launch/launch-redirect';
