import { apiErrorMessage } from '@/api/req';
import { openAppSettings } from '@/native/links';
import { allowCamera, type PhotoUse, pickPhoto, takePhoto } from '@/native/photo-picker';
import { IS_PHONE } from '@/native/this-device';
import { type ActionSheetOption, haptic, showAlert, showConfirm } from '@/ui';

/**
 * The ways to a photo, for an action sheet: a browser only chooses files. `onPicked` gets the address of what the user took or chose; without
 * a photo it isn't called.
 */
export function photoOptions(onPicked: (uri: string) => Promise<void>, use?: PhotoUse): ActionSheetOption[] {
  const from = (place: PhotoPlace, source: (use?: PhotoUse) => Promise<string | undefined>) => () => {
    haptic.light();
    return tryOpen(place, async () => {
      const uri = await source(use);
      if (uri) await onPicked(uri);
    });
  };
  const choose = { label: 'Choose from library', onPress: from('your photos', pickPhoto) };
  return IS_PHONE ? [{ label: 'Take photo', onPress: from('the camera', photograph) }, choose] : [choose];
}

type PhotoPlace = 'the camera' | 'your photos';

/** Gets photos from there. When that fails the user is told, and nothing comes. */
export async function tryOpen<T>(place: PhotoPlace, open: () => Promise<T>): Promise<T | undefined> {
  try {
    return await open();
  } catch (error) {
    showAlert(`Couldn't open ${place}`, apiErrorMessage(error, 'Please try again.'));
    return undefined;
  }
}

/** Takes a photo, once the user has allowed the camera. */
export async function photograph(use?: PhotoUse) {
  if (await allowCamera()) return takePhoto(use);
  showConfirm('The camera is off for Brovik', 'Turn it on in Settings to take your photo.', {
    text: 'Open Settings',
    onPress: openAppSettings,
  });
  return undefined;
}
