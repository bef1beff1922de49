import { within } from '@brovik/shared';

/** How long the flow waits for the backend before it goes on without the answer. */
const PATIENCE_MS = 4000;

/** Settles with the work, or earlier when that takes too long. */
export const soon = (work: Promise<unknown>) => within(PATIENCE_MS, work);
