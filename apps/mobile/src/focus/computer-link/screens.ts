export { ComputerScreen } from './computer-screen';
export { LinkScreen } from './link-screen';
