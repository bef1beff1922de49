export { LiveScreen } from './live-screen';
export { MachineScreen } from './machine-screen';
export { MusclesScreen } from './muscles-screen';
export { SupersetScreen } from './superset-screen';
export { SwapScreen } from './swap-screen';
