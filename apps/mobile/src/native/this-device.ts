/** What the user calls the device, where a text says that something stays on it. */
export const THIS_DEVICE = 'this phone';
/** Why a photo that was taken isn't here. */
export const PHOTOS_GONE = 'photos deleted';
