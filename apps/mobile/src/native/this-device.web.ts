/**
 * The browser's values: a neutral wording, and not counted as a phone.
 */
export const THIS_DEVICE = 'this device';
export const IS_PHONE = false;
