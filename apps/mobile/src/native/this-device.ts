/** What the user calls the device, where a text says that something stays on it. */
export const THIS_DEVICE = 'this phone';
/** Why a photo that was taken isn't here. */
export const PHOTOS_GONE = 'photos deleted';
/** The same, where there is room for a sentence. */
export const NO_PHOTOS_HERE = 'Photos deleted';
/** It goes where its user goes. */
export const IS_PHONE = true;
