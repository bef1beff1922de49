/*
 * Shows the photos of a waiting check-in for a last look, then scores or deletes them. The store
 * holds the check-in, while the screen keeps its own copy to draw from. Deleting is offered only
 * while the store still has it and no scoring runs, and the screen closes after the deletion.
 */
import { FLEX_POSES, RELAXED_POSES, type ScanPose } from '@brovik/shared';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { THIS_DEVICE } from '@/native/this-device';
import { Empty, LinkBtn, Page, T, useCloseTo } from '@/ui';

import { ScanPhotoViewer } from '../history/photo-viewer';
import { useScans } from '../scan-store';
import { confirmDeleteSaved, takenAt, takenWhen } from './draft-words';
import { ReviewTiles } from './review-tiles';
import { ScoreBtn, ScoreFailed } from './score-button';
import { useScoreCheckin } from './use-score-checkin';

/** The check-in that was photographed but not scored. */
export function SavedScanScreen() {
  const { saved, loaded, refresh } = useScans();
  // It stays on show while it is being scored or deleted.
  const [draft, setDraft] = useState(saved);
  // The pose shown full screen; undefined while the viewer is closed.
  const [open, setOpen] = useState<ScanPose>();
  const checkin = useScoreCheckin();
  const close = useCloseTo('/gym/scan');
  useEffect(() => {
    // Follows the store when it has a check-in, but doesn't clear the copy when that one goes
    // away.
    if (saved) setDraft(saved);
    else if (!loaded) void refresh();
  }, [saved, loaded, refresh]);

  // A check-in that was shown and then deleted doesn't lead here, because the copy outlives it.
  if (!draft) {
    return (
      <Page title="Check your photos">
        <Empty icon="camera" title="No check-in waiting" sub="It scored, or its photos were deleted." />
      </Page>
    );
  }
  const at = takenAt(draft);
  // Sorts by the fixed pose lists, relaxed first, and skips poses without a photo. The tiles and
  // the viewer share this array, so the index found for a pressed pose points at the same photo.
  const photos = [...RELAXED_POSES, ...FLEX_POSES].flatMap((pose) => {
    const uri = draft.uris[pose];
    return uri ? [{ pose, uri }] : [];
  });
  return (
    <Page
      title="Check your photos"
      footerBackdrop
      footer={
        <View style={{ gap: 10 }}>
          <ScoreBtn checkin={checkin} saved />
          {saved && !checkin.scoring && (
            <LinkBtn label="Delete these photos" onPress={() => confirmDeleteSaved(close)} />
          )}
        </View>
      }
    >
      <T v="cap" muted>
        {`Taken ${takenWhen(draft)}${at ? ` at ${at}` : ''}, saved on ${THIS_DEVICE}.`}
      </T>
      <ReviewTiles photos={photos} headed disabled={checkin.scoring} onOpen={setOpen} />
      {checkin.failed && <ScoreFailed why={checkin.failed} />}
      {open && (
        <ScanPhotoViewer
          photos={photos}
          at={photos.findIndex(({ pose }) => pose === open)}
          onClose={() => setOpen(undefined)}
        />
      )}
    </Page>
  );
}
