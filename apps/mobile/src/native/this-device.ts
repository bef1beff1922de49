/** What the user calls the device, where a text says that something stays on it. */
export const THIS_DEVICE = 'this phone';
/** It goes where its user goes. */
export const IS_PHONE = true;
