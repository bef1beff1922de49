export { ViewerScreen as default } from '@/timelapse/viewer-screen';
