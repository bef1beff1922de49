/*
 * Shows a waiting check-in as a card with a row of small photos, and offers to score or delete it.
 * The wording and the delete prompt come from the shared draft helpers, so it reads the same here
 * as on the screen that the score button opens. The card keeps no state and works wholly from the
 * draft it is given.
 */
import { isFlexPose, POSE_SHORT } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { openGym } from '@/gym/gym-href';
import { THIS_DEVICE } from '@/native/this-device';
import { Btn, Card, LinkBtn, light, Photo, Pill, T } from '@/ui';

import type { ScanDraft } from '../scan-photos';
import { confirmDeleteSaved, savedTitle, takenWhen } from './draft-words';
import { PHOTO_BACKDROP, PoseBadge } from './photo-tiles';

/**
 * The most tiles in the row, with the "+" tile counted in.
 */
const MOST = 6;

/** A check-in whose photos wait to be scored. */
export function SavedCard({ saved }: { saved: ScanDraft }) {
  const { poses, uris } = saved;
  // Six photos are all shown. Seven give five photos and a "+2" tile, so the row stays at six and
  // the count is never "+1".
  const shown = poses.length > MOST ? poses.slice(0, MOST - 1) : poses;
  return (
    <Card level={2} style={styles.card}>
      <View style={styles.head}>
        <T v="h3" style={styles.fill}>
          {savedTitle(saved)}
        </T>
        <Pill kind="warn" label="Not scored" />
      </View>
      <View style={styles.photos}>
        {shown.map((pose) => (
          <View key={pose} style={styles.photo}>
            <Photo source={{ uri: uris[pose] ?? '' }} style={StyleSheet.absoluteFill} />
            <PoseBadge label={isFlexPose(pose) ? 'Flex' : POSE_SHORT[pose]} />
          </View>
        ))}
        {shown.length < poses.length && (
          <View style={[styles.photo, styles.more]}>
            <T v="h3" num muted>{`+${poses.length - shown.length}`}</T>
          </View>
        )}
      </View>
      <T v="cap" muted>
        {`It didn't score ${takenWhen(saved)}. The ${poses.length} photos are saved on ${THIS_DEVICE}, so nothing needs retaking.`}
      </T>
      <Btn label="Score my check-in" onPress={openGym('/gym/scan/saved')} />
      <LinkBtn label="Delete these photos" onPress={() => confirmDeleteSaved()} />
    </Card>
  );
}

/**
 * Photos and the "+" tile share `flex: 1`, so they split the width evenly however many there are.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  fill: { flex: 1 },
  photos: { flexDirection: 'row', gap: 6 },
  photo: {
    flex: 1,
    height: 72,
    borderRadius: 10,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: PHOTO_BACKDROP,
  },
  more: { alignItems: 'center', justifyContent: 'center', backgroundColor: light.sunken },
});
