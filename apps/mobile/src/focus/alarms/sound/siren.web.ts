/*
 * Gives the web the same functions as the phone's siren, with their types taken from it, so that
 * callers need no check of the platform.
 */
import type * as phone from './siren';

// Alarms ring on the phone, never in a browser.
export const startSiren: typeof phone.startSiren = async () => {};
export const stopSiren: typeof phone.stopSiren = () => {};
/**
 * Still answers a function, as callers call the result to end a preview.
 */
export const previewSound: typeof phone.previewSound = () => () => {};
export const holdSiren: typeof phone.holdSiren = () => {};
export const setSirenRinging: typeof phone.setSirenRinging = () => {};
export const mixWithOthersAudio: typeof phone.mixWithOthersAudio = async () => {};
/**
 * Keeps the calm group out of the list of sounds.
 */
export const calmSoundsInBuild: typeof phone.calmSoundsInBuild = async () => false;
