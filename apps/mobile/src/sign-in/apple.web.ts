/*
 * Gives null in a browser, in place of Apple's sign-in.
 */
import type { AppleSignIn } from './apple-sign-in';

export const appleSignIn: AppleSignIn | null = null;
