export const THIS_DEVICE = 'this device';
/** They may be on the phone, or have gone with a sign-out here. */
export const PHOTOS_GONE = 'photos not here';
export const NO_PHOTOS_HERE = 'Not on this device';
export const IS_PHONE = false;
