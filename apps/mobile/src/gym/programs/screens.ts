export { CustomSplitScreen } from './custom-split-screen';
export { ProgramsScreen } from './programs-screen';
