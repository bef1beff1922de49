import type * as Phone from './picked-copies';

/** A page gets its pictures in their addresses. */
export const dropPickedCopy: typeof Phone.dropPickedCopy = async () => {};
export const dropPickedCopies: typeof Phone.dropPickedCopies = async () => {};
