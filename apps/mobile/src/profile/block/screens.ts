export { BlockScreen } from './block-screen';
