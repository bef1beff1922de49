/** While `run` is given, the browser's Back calls it and keeps the page. A phone has no such button. */
export const useBrowserBack = (_run: (() => void) | undefined) => {};
