/** The backend pushes to a phone when another device changes the lock. */
export const followLock = (_read: () => Promise<void>) => () => {};
