import type * as Phone from './submit-behavior';

/** The web's text input knows only the older property. Enter leaves the field where that closes a screen's keyboard. */
export const blurOnSubmit: typeof Phone.blurOnSubmit = ({ submitBehavior }) =>
  submitBehavior
    ? submitBehavior === 'blurAndSubmit'
    : window.matchMedia('(pointer: coarse)').matches && undefined;
