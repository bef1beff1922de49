import { Linking } from 'react-native';

import { isGateClosed, requireAiPhoto } from '@/ai-consent/gate';
import { prepareTaskPhoto } from '@/api/media';
import { allowCamera, pickPhoto, takePhoto } from '@/native/photo-picker';
import { haptic, showActionSheet, showAlert } from '@/ui';

/**
 * Lets the user take or pick a photo of a task and hands it over as a Base64 JPEG. `onRemove` belongs to a photo
 * that is there already, so its user has agreed to the photo check before. A large photo takes seconds to prepare:
 * `onPreparing` hears when that begins and ends.
 */
export async function chooseTaskPhoto(
  onPhoto: (photo: string) => void,
  { onRemove, onPreparing }: { onRemove?: () => void; onPreparing?: (isPreparing: boolean) => void } = {},
) {
  if (!onRemove) {
    try {
      await requireAiPhoto();
    } catch (error) {
      if (isGateClosed(error)) return;
      throw error;
    }
  }
  const hand = async (source: () => Promise<string | undefined>, failure: string) => {
    haptic.light();
    try {
      const uri = await source();
      if (!uri) return;
      onPreparing?.(true);
      onPhoto(await prepareTaskPhoto(uri).finally(() => onPreparing?.(false)));
    } catch {
      showAlert(failure, 'Please try again.');
    }
  };
  showActionSheet({
    options: [
      { label: 'Take photo', onPress: () => hand(photograph, "Couldn't open the camera") },
      { label: 'Choose from library', onPress: () => hand(pickPhoto, "Couldn't open your photos") },
      ...(onRemove ? [{ label: 'Remove photo', destructive: true, onPress: onRemove }] : []),
    ],
  });
}

async function photograph() {
  if (await allowCamera()) return takePhoto();
  showAlert('The camera is off for Brovik', 'Turn it on in Settings to take your photo.', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Open Settings', onPress: () => void Linking.openSettings().catch(() => {}) },
  ]);
  return undefined;
}
