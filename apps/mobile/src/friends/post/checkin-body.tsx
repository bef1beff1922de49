/*
 * Draws the body of a check-in post from the loose values in its summary, leaving out each part
 * whose value is absent. The photo pair shows the front and the back, learns their proportions as
 * they load, and opens the full set of poses on a press. Below it come the overall score with its
 * change, and then one bar per muscle. The poses read here travel through the pair to the
 * full-screen view, so the count on the tag and the photos opened there come from the same list.
 */
import { clamp, type FeedItem, POSE_LABEL, type ScanPose } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { checkinPhotoPath } from '@/api/media';
import { frameShape, PhotoTag, usePhotoShapes } from '@/photos';
import { light, Pill, Press, T } from '@/ui';

import { summaryNum, summaryStr } from '../feed/post-summary';
import { type CheckinGain, changeLabel, checkinGains } from '../feed/post-texts';
import { CheckinPhoto, checkinPoses } from './checkin-photo';
import { openCheckin } from './open-photos';
import { photoLook } from './photo-look';

/** A body check-in: its photos, how it scored, and what has grown. */
export function CheckinBody({ item: { post } }: { item: FeedItem }) {
  // Either the scan's id or something falsy, so this one value both decides whether there is a
  // pair and tells it what to load.
  const scan = post.summary.photos === true && summaryStr(post, 'scanId');
  // Compared with undefined further down, not tested for truth, so that a score of 0 is still
  // shown.
  const overall = summaryNum(post, 'overall');
  // Only a rise gets the green kind of pill; 0 and a fall are muted, and without a value there is
  // no pill.
  const change = summaryNum(post, 'change');
  const gains = checkinGains(post);
  return (
    <View style={styles.column}>
      {scan && (
        <CheckinPhotoPair
          authorId={post.authorId}
          scanId={scan}
          poses={checkinPoses(summaryStr(post, 'poses'))}
        />
      )}
      {overall !== undefined && (
        <View style={styles.score}>
          <T v="h1" num>
            {overall}
          </T>
          <T v="cap" muted>
            overall
          </T>
          {change !== undefined && (
            <View style={styles.change}>
              <Pill
                kind={change > 0 ? 'ok' : 'muted'}
                label={changeLabel(change, summaryStr(post, 'since'))}
              />
            </View>
          )}
        </View>
      )}
      {gains.length > 0 && (
        <View style={styles.gains}>
          <T v="cap" muted style={styles.heading}>
            {post.summary.gainsKind === 'top' ? 'Strongest' : 'Biggest gains'}
          </T>
          {gains.map((gain) => (
            <Gain key={gain.muscle} {...gain} />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The bar is clamped but the number isn't: a score of 104 fills the track to 100% and still reads
 * 104. Without the clamp, a negative score would give an invalid width.
 */
const Gain = ({ muscle, score, delta }: CheckinGain) => (
  <View style={styles.gain}>
    <T v="sub" numberOfLines={1} style={styles.muscle}>
      {muscle}
    </T>
    <View style={styles.track}>
      <View style={[styles.bar, { width: `${clamp(score, 0, 100)}%` }]} />
    </View>
    <T v="sub" num style={styles.value}>
      {score}
    </T>
    {delta !== undefined && <Pill kind="ok" label={changeLabel(delta)} />}
  </View>
);

interface PairProps {
  authorId: string;
  scanId: string;
  /**
   * All poses of the scan, not just the two drawn here; the full-screen view gets the whole list.
   */
  poses: readonly ScanPose[];
}

/** The front and the back, equally high. */
function CheckinPhotoPair({ authorId, scanId, poses }: PairProps) {
  // Poses beyond the two on show: four poses give 2 and the tag "+2", two give 0 and no tag. A
  // single pose gives -1, which is why the tag asks for more than 0.
  const extra = poses.length - 2;
  // In the same order as the map below, which finds a photo's key and its shape by the index of
  // the pose.
  const keys = (['front', 'back'] as const).map((pose) => checkinPhotoPath(authorId, scanId, pose));
  const { shapes, learn } = usePhotoShapes(keys);
  return (
    <View style={[styles.pair, photoLook.edgeToEdge]}>
      {(['front', 'back'] as const).map((pose, index) => {
        // The tag sits on the back alone, as the last photo of the row.
        const more = pose === 'back' && extra > 0;
        // Serves as both the share of the width and the aspect ratio, which makes the heights
        // equal: with shapes 0.75 and 0.6, widths of 150 and 120 are both 200 high. Changing one
        // use without the other would break that.
        const shape = frameShape([shapes[index]]);
        return (
          <Press
            key={pose}
            aria-label={`${POSE_LABEL[pose]} photo${more ? `, and ${extra} more` : ''}`}
            accessibilityHint="Opens the photo full screen"
            onPress={() => openCheckin(authorId, scanId, pose, poses)}
            style={{ flexGrow: shape, flexBasis: 0, aspectRatio: shape, overflow: 'hidden' }}
            pressedStyle={photoLook.dimmed}
          >
            <CheckinPhoto
              authorId={authorId}
              scanId={scanId}
              pose={pose}
              fit="contain"
              onRatio={learn(keys[index] ?? '')}
              style={StyleSheet.absoluteFill}
            />
            <PhotoTag label={POSE_LABEL[pose]} style={styles.pose} />
            {more && <PhotoTag label={`+${extra}`} style={styles.more} />}
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  score: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  change: { alignSelf: 'center', marginLeft: 4 },
  gains: { gap: 8 },
  heading: { fontWeight: '600' },
  gain: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  muscle: { width: 92, fontWeight: '600' },
  track: { flex: 1, height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: light.track },
  bar: { height: 6, borderRadius: 3, backgroundColor: light.accent },
  value: { width: 26, textAlign: 'right', fontWeight: '700' },
  pair: { flexDirection: 'row', gap: 2, backgroundColor: light.surface },
  pose: { top: 8, left: 8 },
  more: { right: 8, bottom: 8 },
});
