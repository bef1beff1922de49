export { LengthSheet } from './length-sheet';
