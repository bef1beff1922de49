export { PostSheet } from './post-sheet';
export { RecorderScreen } from './recorder-screen';
export { ViewerScreen } from './viewer-screen';
