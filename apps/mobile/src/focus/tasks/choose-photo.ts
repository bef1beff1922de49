import { allowsAiPhoto } from '@/ai-consent/gate';
import { prepareTaskPhoto } from '@/api/media';
import { photoOptions } from '@/photos';
import { showActionSheet } from '@/ui';

/**
 * Lets the user take or pick a photo of a task and hands it over as a Base64 JPEG. `onRemove` belongs to a photo
 * that is there already, so its user has agreed to the photo check before. A large photo takes seconds to prepare:
 * `onPreparing` hears when that begins and ends.
 */
export async function chooseTaskPhoto(
  onPhoto: (photo: string) => void,
  { onRemove, onPreparing }: { onRemove?: () => void; onPreparing?: (isPreparing: boolean) => void } = {},
) {
  if (!onRemove && !(await allowsAiPhoto())) return;
  const prepare = async (uri: string) => {
    onPreparing?.(true);
    onPhoto(await prepareTaskPhoto(uri).finally(() => onPreparing?.(false)));
  };
  showActionSheet({
    options: [
      ...photoOptions(prepare),
      ...(onRemove ? [{ label: 'Remove photo', destructive: true, onPress: onRemove }] : []),
    ],
  });
}
