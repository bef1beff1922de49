/*
 * Keeps the state of one film for its author and runs what can be done with it: edit the caption,
 * post, save, share or discard. Work that can fail goes through `went`, which turns a failure into
 * a message and a false, so that the steps for success are skipped. Saving and sharing borrow a
 * copy of the video on the phone, which is deleted when nobody uses it any more. The caption moves
 * from `draft` to `caption`, and reaches the backend on saving only once the film is posted.
 */
import { useEffect, useRef, useState } from 'react';
import { Linking } from 'react-native';

import { track } from '@/api/analytics';
import { mediaSource } from '@/api/media';
import { timelapseApi, videoPath } from '@/api/timelapse';
import { deleteFilm, fetchFilm, photoLibrary, shareFilm } from '@/native/film-file';
import { haptic, showActionSheet, showConfirm, showFailure, showToast } from '@/ui';

/** Answers whether the work went well, and tells the user when it didn't. */
async function went(work: Promise<unknown>, title: string): Promise<boolean> {
  // Never rejects on account of the work, so callers need only look at the answer.
  try {
    await work;
    return true;
  } catch (error) {
    showFailure(title, error);
    return false;
  }
}

/** Fetches the film to this phone for some work. The copy goes with the screen, or with the last work on it. */
function usePhoneCopy(author: string, tl: string) {
  const copy = useRef<string>(undefined);
  const users = useRef(0);
  const leave = () => {
    // The open screen counts as one user and each piece of work as another. Closing during a
    // download takes the count from 2 to 1, and the copy stays until the work ends and makes it 0.
    users.current -= 1;
    if (users.current === 0 && copy.current) deleteFilm(copy.current);
  };
  useEffect(() => {
    users.current += 1;
    return leave;
  }, []);
  return async (work: (uri: string) => Promise<void>) => {
    // Counted before the download starts; otherwise a screen closed meanwhile would bring the
    // count to 0 too early.
    users.current += 1;
    try {
      // When the first download fails, `copy` is still undefined and there is nothing to delete.
      copy.current = await fetchFilm(tl, mediaSource(videoPath(author, tl)));
      await work(copy.current);
    } finally {
      leave();
    }
  };
}

export interface OwnFilm {
  author: string;
  tl: string;
  caption: string;
  unposted: boolean;
  onDiscarded: () => void;
}

/** What the author of a film can do with it. */
export function useOwnFilm({ author, tl, onDiscarded, ...opened }: OwnFilm) {
  // The values from outside only seed the state: later changes to them are not taken over.
  const [caption, setCaption] = useState(opened.caption);
  const [unposted, setUnposted] = useState(opened.unposted);
  /** The caption as it is being edited, while it is. */
  const [draft, setDraft] = useState<string>();
  const [busy, setBusy] = useState(false);
  // Kept apart from `busy`, which the viewer shows as a video being fetched.
  const [posting, setPosting] = useState(false);

  /** Files are named by the key, which a link may have brought from anywhere. */
  const isKey = /^\d+$/.test(tl);
  const withCopy = usePhoneCopy(author, tl);

  async function saveToPhotos(library: NonNullable<typeof photoLibrary>) {
    // A permission request that fails counts as a refusal.
    if (!(await library.allow().catch(() => false))) {
      return showConfirm(
        "Brovik can't save to Photos",
        'Allow Brovik to add photos in Settings.',
        { text: 'Settings', onPress: () => void Linking.openSettings() },
        'Not now',
      );
    }
    setBusy(true);
    const saved = await went(withCopy(library.add), "Couldn't save it");
    setBusy(false);
    if (!saved) return;
    haptic.success();
    track('timelapse_saved');
    showToast({ text: 'Saved to Photos' });
  }

  async function share(open: NonNullable<typeof shareFilm>) {
    setBusy(true);
    const sharing = withCopy(async (uri) => {
      // The copy has arrived, so the screen is free again while the share sheet is still open.
      setBusy(false);
      track('timelapse_shared');
      // A failure of the sheet itself is swallowed, so the message below is about the download
      // alone.
      await open(uri).catch(() => {});
    });
    if (!(await went(sharing, "Couldn't get the video"))) setBusy(false);
  }

  async function post() {
    setPosting(true);
    const posted = await went(timelapseApi.caption(tl, caption), "Couldn't post it");
    setPosting(false);
    if (!posted) return;
    haptic.success();
    track('timelapse_captioned', { post: true, length: caption.trim().length, where: 'player' });
    setUnposted(false);
    showToast({ text: 'Posted' });
  }

  async function discard() {
    // On failure it stops before `onDiscarded`, so the screen stays open for another try.
    if (!(await went(timelapseApi.remove(tl), "Couldn't discard it"))) return;
    haptic.warning();
    track('timelapse_discarded', { posted: !unposted });
    showToast({ text: 'Timelapse discarded' });
    onDiscarded();
  }

  function askToDiscard() {
    haptic.warning();
    showActionSheet({
      iosAlert: true,
      title: 'Discard this timelapse?',
      message: unposted
        ? 'The video is deleted and never posts. Your lock-in still counts.'
        : "It comes off your lock-in card for everyone. You can't undo this.",
      options: [{ label: 'Discard', destructive: true, onPress: () => void discard() }],
    });
  }

  async function saveCaption() {
    const text = (draft ?? '').trim();
    // Sending a caption posts the film: until its author does that, the words wait here.
    if (!unposted) {
      setBusy(true);
      const saved = await went(timelapseApi.caption(tl, text), "Couldn't save it");
      setBusy(false);
      // The draft stays, and with it the open editor and the words typed so far.
      if (!saved) return;
    }
    haptic.success();
    setCaption(text);
    setDraft(undefined);
  }

  const showMenu = (title: string) =>
    showActionSheet({
      title: title || undefined,
      options: [
        { label: 'Edit caption', onPress: () => setDraft(caption) },
        {
          label: 'Save to Photos',
          disabled: !photoLibrary || !isKey,
          onPress: () => photoLibrary && void saveToPhotos(photoLibrary),
        },
        {
          label: 'Share…',
          disabled: !shareFilm || !isKey,
          onPress: () => shareFilm && void share(shareFilm),
        },
        { label: 'Discard timelapse', destructive: true, onPress: askToDiscard },
      ],
    });

  return { caption, unposted, draft, setDraft, busy, posting, post, askToDiscard, saveCaption, showMenu };
}
