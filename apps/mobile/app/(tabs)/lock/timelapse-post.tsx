export { PostSheet as default } from '@/timelapse/post-sheet';
