/*
 * Shows the photos of a finished run as tiles, with a score button below and a full-screen viewer
 * on top when a tile is opened. The photos and the scoring state belong to the caller, so they
 * outlast this page when a retake removes it. What the page keeps for itself is just which photo
 * is open.
 */
import type { ScanPose } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Page, Press, T, Title, useCloseTo } from '@/ui';

import { ReviewTiles } from '../check-in/review-tiles';
import { ScoreBtn, ScoreFailed } from '../check-in/score-button';
import type { Scoring } from '../check-in/use-score-checkin';
import { ScanPhotoViewer } from '../history/photo-viewer';
import type { PosePhotos } from '../scan-photos';

interface ReviewPageProps {
  poses: readonly ScanPose[];
  photos: PosePhotos;
  checkin: Scoring;
  onRetake: (pose: ScanPose) => void;
}

/** The photos of a run that has ended, to score or to retake. */
export function ReviewPage({ poses, photos, checkin, onRetake }: ReviewPageProps) {
  // The pose whose photo is open in the viewer; undefined means that the viewer is closed.
  const [open, setOpen] = useState<ScanPose>();
  const close = useCloseTo('/gym/scan');
  // Keeps the order of poses, so the index of the open pose in that list also finds its photo
  // here. A pose without a photo keeps its place with an empty uri.
  const shown = poses.map((pose) => ({ pose, uri: photos[pose] ?? '' }));
  return (
    <Page headerShown={false} footerBackdrop footer={<ScoreBtn checkin={checkin} photos={photos} />}>
      <View style={styles.top}>
        <Title v="h3" center>
          Check your photos
        </Title>
        <Press onPress={close} hitSlop={8} style={styles.cancel} pressedStyle={styles.pressed}>
          <BrovikIcon name="back" size={20} color={light.accent} />
          <T accent>Cancel</T>
        </Press>
      </View>
      <ReviewTiles photos={shown} disabled={checkin.scoring} onOpen={setOpen} />
      {checkin.failed ? (
        <ScoreFailed why={checkin.failed} />
      ) : (
        <T v="cap" muted center>
          Head to knees in each? Then score it.
        </T>
      )}
      {open && (
        <ScanPhotoViewer
          photos={shown}
          at={poses.indexOf(open)}
          onClose={() => setOpen(undefined)}
          onRetake={(pose) => {
            // The viewer closes first; the retake then moves the run back to a countdown, which
            // replaces this whole page with the camera.
            setOpen(undefined);
            onRetake(pose);
          }}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  top: { height: 44, justifyContent: 'center' },
  cancel: { position: 'absolute', left: -6, flexDirection: 'row', alignItems: 'center', gap: 2 },
  pressed: { opacity: 0.5 },
});
