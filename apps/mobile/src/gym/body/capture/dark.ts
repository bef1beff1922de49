/** Behind every page of the capture, and its camera while that starts. */
export const DARK = '#141418';
