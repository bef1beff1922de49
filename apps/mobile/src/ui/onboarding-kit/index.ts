// The parts of the onboarding's look, which other screens that ask one thing at a time share.
export { VeravMark } from '../brand/verav-mark';
export * from './photo-frame';
export * from './rise';
export * from './static-verav';
export * from './step';
export * from './tile';
export * from './values';
