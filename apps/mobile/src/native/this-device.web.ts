export const THIS_DEVICE = 'this device';
/** They may well be on the phone. */
export const PHOTOS_GONE = 'photos elsewhere';
export const NO_PHOTOS_HERE = 'Photos are on your phone';
export const IS_PHONE = false;
