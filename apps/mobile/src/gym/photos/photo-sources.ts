import { isGateClosed, requireAiPhoto } from '@/ai-consent/gate';
import { pickPhotos } from '@/native/photo-picker';
import { photograph } from '@/photos';
import { showActionSheet, showAlert } from '@/ui';

/** Answers the addresses of what the user took or chose; none when that was nothing. It never fails. */
export type PhotoPicker = () => Promise<string[]>;

const failing = async (pick: PhotoPicker, failure: string): Promise<string[]> => {
  try {
    return await pick();
  } catch {
    showAlert(failure, 'Please try again.');
    return [];
  }
};

export const takePhoto: PhotoPicker = () =>
  failing(async () => {
    const photo = await photograph();
    return photo ? [photo] : [];
  }, "Couldn't open the camera");

export const choosePhotos = (limit: number) => failing(() => pickPhotos(limit), "Couldn't open your photos");

/** Photos that friends will see are checked by an AI model: goes on once the user has agreed to that. */
export async function withConsent(goOn: () => void) {
  try {
    await requireAiPhoto();
  } catch (error) {
    if (isGateClosed(error)) return;
    throw error;
  }
  goOn();
}

/** Asks for the camera or the library, and hands over the way that was chosen. */
export const offerPhotoSources = (limit: number, onPick: (picker: PhotoPicker) => void, title?: string) =>
  withConsent(() =>
    showActionSheet({
      title,
      options: [
        { label: 'Take photo', onPress: () => onPick(takePhoto) },
        { label: 'Choose from camera roll', onPress: () => onPick(() => choosePhotos(limit)) },
      ],
    }),
  );
