// What the other tabs need too: it loads with the app. The summary's own parts are imported from their modules.
export { AddLiftPhotos, type AddLiftPhotosProps } from './add-lift-photos';
export { useLiftPhotoList, useLiftShots, useShotUris } from './lift-photo-hooks';
export { type LiftPhotoEntry, type LiftShot, useLiftPhotos } from './lift-photo-store';
export { postedElsewhere } from './posted-photos';
export { repostLiftPhotos, sendTakenBack } from './sync-lift-photos';
