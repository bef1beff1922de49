/** Lets the user hear a sound before choosing it; the answer ends it. */
export { previewSound as startPreview } from './siren';
