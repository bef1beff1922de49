/** The widest that a page's column gets, in a window that is wider. */
export const COLUMN = 640;

/** The room that it keeps at either side. */
export const SIDE = 16;
