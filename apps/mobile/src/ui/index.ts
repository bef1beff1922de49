// The app's design system: every screen takes its shared parts from here.
// Large drawings (the body figure, the goat, the coach) are imported from their own modules.

import './web-page';

export * from './action-sheet';
export * from './alert';
export * from './app-sheets';
export * from './card';
export * from './controls/button';
export * from './controls/check';
export * from './controls/chip';
export * from './controls/field';
export * from './controls/option';
export * from './controls/ruler';
export * from './controls/seg';
export * from './controls/slider';
export { fullScreen } from './full-screen';
export { haptic, slam, startHum } from './haptic';
export * from './hold-in-progress';
export { BROVIK_ICONS, type IconName } from './icons/drawings';
export * from './icons/icon';
export * from './indicators/avatar';
export * from './indicators/bars';
export * from './indicators/fit-text';
export * from './indicators/icon-tile';
export * from './indicators/num';
export * from './indicators/pill';
export * from './indicators/ring';
export * from './indicators/stats';
export * from './lists';
export * from './motion';
export { headerLook } from './page/header';
export type { HeaderAction, HeaderIcon } from './page/header-buttons';
export * from './page/page';
export { useRevealInPage } from './page/reveal';
export * from './page/sheet-body';
export * from './page/use-close-to';
export * from './press';
export * from './side-scroll/side-scroll';
export * from './states/empty';
export * from './states/not-built-yet';
export * from './states/reveal';
export * from './states/skeleton';
export * from './switch';
export * from './text';
export { HAIRLINE, light, type Theme, useTheme, useTheme as useKit } from './theme';
export * from './time-picker';
export * from './toast';
