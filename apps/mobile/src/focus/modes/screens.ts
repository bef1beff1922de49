export { AppsScreen } from './apps-screen';
export { ModeScreen } from './mode-screen';
export { ModesScreen } from './modes-screen';
export { SitesScreen } from './sites-screen';
