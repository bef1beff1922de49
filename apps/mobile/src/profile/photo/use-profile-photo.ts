/*
 * Keeps the user's photo in a store that belongs to the account and offers the sheet that changes
 * it. A fresh answer from the backend, an upload and a removal all write to that store, and the
 * hook reads it before the profile's copy. Work that outlasts a change of session checks for it
 * before telling of a failure.
 */
import { useCallback, useState } from 'react';

import { allowsAiPhoto } from '@/ai-consent/gate';
import { avatarApi, photoCheckText, prepareAvatar } from '@/api/media';
import { ApiError } from '@/api/req';
import { photoOptions } from '@/photos';
import { createFor, sameSession, useStore } from '@/store';
import { useFresh } from '@/store/use-fresh';
import { haptic, showActionSheet, showAlert, showFailure } from '@/ui';

/** The photo's media path: null without a photo, absent until the backend has told it. */
const usePhoto = createFor<{ avatar?: string | null }>('account', () => ({}));
const hold = (avatar: string | null) => usePhoto.setState({ avatar });

/** The photo that friends see of the user, and the sheet that changes it. */
export function useProfilePhoto() {
  const known = useStore((state) => state.profile?.avatarImageUrl);
  const held = usePhoto((state) => state.avatar);
  // Only undefined falls back to the profile. A held null means that the photo was removed, and
  // `??` would bring the old one back.
  const avatar = held === undefined ? known : held;
  const [saving, setSaving] = useState(false);

  useFresh(
    useCallback(() => {
      // Remembered to notice a change during the request: if undefined has become null through a
      // removal, the late answer is dropped.
      const before = usePhoto.getState().avatar;
      avatarApi.get().then(
        // What the user has changed meanwhile is newer than this answer.
        (answer) => usePhoto.getState().avatar === before && hold(answer),
        () => {},
      );
    }, []),
  );

  const upload = async (uri: string) => {
    const still = sameSession();
    // Asked before `saving` is set, so a refusal leaves no trace.
    if (!(await allowsAiPhoto())) return;
    setSaving(true);
    try {
      const photo = await prepareAvatar(uri);
      // Preparing takes time, and the photo mustn't be uploaded to the account of somebody who has
      // signed in since.
      if (!still()) return;
      hold(await avatarApi.set(photo));
      haptic.success();
    } catch (error) {
      if (still()) tellWhyNotSaved(error);
    } finally {
      // Runs after the early return above, too, so the flag can't get stuck.
      setSaving(false);
    }
  };

  const open = () =>
    showActionSheet({
      message: 'Friends see this',
      options: [
        ...photoOptions(upload, 'portrait'),
        ...(avatar ? [{ label: 'Remove photo', destructive: true, onPress: () => void remove(avatar) }] : []),
      ],
    });

  return { avatar, saving, open };
}

function tellWhyNotSaved(error: unknown) {
  // The most precise reason comes first: what the photo check said, then the 503, then the general
  // failure.
  const reason = photoCheckText(error);
  if (reason) return showAlert(reason);
  if (error instanceof ApiError && error.status === 503)
    return showAlert("Profile photos aren't on yet", 'Try again later.');
  showFailure("Couldn't save your photo", error);
}

async function remove(avatar: string) {
  haptic.warning();
  const still = sameSession();
  // The photo disappears at once, before the backend has agreed. The caller passes the old path
  // in, because it is needed to undo this.
  hold(null);
  try {
    await avatarApi.remove();
  } catch (error) {
    // After a change of session the old photo belongs to another account and mustn't be put back.
    if (!still()) return;
    hold(avatar);
    showFailure("Couldn't remove your photo", error);
  }
}
