export { ModeScreen as default } from '@/modes/mode-screen';
