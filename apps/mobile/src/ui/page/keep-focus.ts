/** A phone has no keyboard whose place could be lost. */
export const useKeptFocus = (..._args: unknown[]) => {};

export const focusFromTop = (..._args: unknown[]) => {};

export const showFocus = () => {};

export const setBeforeToast = (..._args: unknown[]) => {};
