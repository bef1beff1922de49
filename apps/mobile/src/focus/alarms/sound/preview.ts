/** Lets the user hear a sound before choosing it. */
export { startSiren as startPreview, stopSiren as stopPreview } from './siren';
