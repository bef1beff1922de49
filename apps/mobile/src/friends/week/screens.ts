export { BoardScreen } from './board-screen';
export { PingSheet } from './ping-sheet';
