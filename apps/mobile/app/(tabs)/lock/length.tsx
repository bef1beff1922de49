export { LengthSheet as default } from '@/focus-home/length-sheet';
