import { openAppSettings } from '@/native/links';
import { allowCamera, type PhotoUse, pickPhoto, takePhoto } from '@/native/photo-picker';
import { type ActionSheetOption, haptic, showAlert, showConfirm } from '@/ui';

/**
 * The two ways to a photo, for an action sheet. `onPicked` gets the address of what the user took or chose; without
 * a photo it isn't called.
 */
export function photoOptions(onPicked: (uri: string) => Promise<void>, use?: PhotoUse): ActionSheetOption[] {
  const hand = async (source: () => Promise<string | undefined>, failure: string) => {
    haptic.light();
    try {
      const uri = await source();
      if (uri) await onPicked(uri);
    } catch {
      showAlert(failure, 'Please try again.');
    }
  };
  return [
    { label: 'Take photo', onPress: () => hand(() => photograph(use), "Couldn't open the camera") },
    { label: 'Choose from library', onPress: () => hand(() => pickPhoto(use), "Couldn't open your photos") },
  ];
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
