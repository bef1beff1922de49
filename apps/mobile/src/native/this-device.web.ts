export const THIS_DEVICE = 'this device';
/** They may well be on the phone. */
export const PHOTOS_GONE = 'photos elsewhere';
