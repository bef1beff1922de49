export { CustomSplitScreen } from './custom-split-screen';
export { PlanScreen } from './not-yet';
export { ProgramsScreen } from './programs-screen';
