import { allowsAiPhoto } from '@/ai-consent/gate';
import { pickPhotos } from '@/native/photo-picker';
import { IS_PHONE } from '@/native/this-device';
import { photograph, tryOpen } from '@/photos';
import { showActionSheet } from '@/ui';

/** Answers the addresses of what the user took or chose; none when that was nothing. It never fails. */
export type PhotoPicker = () => Promise<string[]>;

export const takePhoto: PhotoPicker = async () => {
  const photo = await tryOpen('the camera', () => photograph());
  return photo ? [photo] : [];
};

export const choosePhotos = async (limit: number): Promise<string[]> =>
  (await tryOpen('your photos', () => pickPhotos(limit))) ?? [];

/** Photos that friends will see are checked by an AI model: goes on once the user has agreed to that. */
export async function withConsent(goOn: () => void) {
  if (await allowsAiPhoto()) goOn();
}

/** Asks for the camera or the library, and hands over the way that was chosen. A browser only chooses files. */
export const offerPhotoSources = (limit: number, onPick: (picker: PhotoPicker) => void, title?: string) =>
  withConsent(() => {
    const choose = () => onPick(() => choosePhotos(limit));
    if (!IS_PHONE) return choose();
    showActionSheet({
      title,
      options: [
        { label: 'Take photo', onPress: () => onPick(takePhoto) },
        { label: 'Choose from camera roll', onPress: choose },
      ],
    });
  });
