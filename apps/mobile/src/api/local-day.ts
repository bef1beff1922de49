export { localDay } from '@brovik/shared';

/** The UTC day, under which focus minutes are counted. */
export const utcDay = (date = new Date()) => date.toISOString().slice(0, 10);
