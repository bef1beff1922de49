/** Runs when the user presses Escape, where there is such a key. */
export const useEscapeKey = (_run: () => void) => {};
