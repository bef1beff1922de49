import type * as phone from './screen-reader';

/** A page cannot tell; React Native's own answer on the web is always yes. */
export const followScreenReader: typeof phone.followScreenReader = () => {};
