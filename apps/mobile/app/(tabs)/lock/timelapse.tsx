export { RecorderScreen as default } from '@/timelapse/recorder-screen';
