/*
 * Builds a check-in from photos picked one pose at a time, and scores it once the relaxed set is
 * full. The photos live in this screen's state, keyed by pose, and reach the scoring hook only
 * through the button. Flex poses come from the route and stay optional. While a scoring runs the
 * tiles are disabled, so the set on show can't change under it.
 */
import { POSE_LABEL, RELAXED_POSES, type ScanPose } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { pickPhoto } from '@/native/photo-picker';
import { tryOpen } from '@/photos/photo-options';
import { BrovikIcon, Card, haptic, light, Page, T } from '@/ui';

import { picksFrom } from '../capture/pose-run';
import type { PosePhotos } from '../scan-photos';
import { useScans } from '../scan-store';
import { comparable, useKeptPhotos } from '../use-kept-photos';
import { PhotoTile, TileBtn, TileRow } from './photo-tiles';
import { ScoreBtn, ScoreFailed } from './score-button';
import { useScoreCheckin } from './use-score-checkin';

/**
 * Shared by the empty slot and the picked photo, so a tile keeps its height when it is filled.
 */
const TILE = 148;

/** A check-in from photos that were taken before. */
export function UploadScanScreen() {
  const { flex } = useLocalSearchParams<{ flex?: string }>();
  // Parsed once on mount, so the tiles stay the same for as long as the screen is open.
  const [flexPoses] = useState(() => picksFrom(flex));
  const [photos, setPhotos] = useState<PosePhotos>({});
  const checkin = useScoreCheckin();
  const scans = useScans((state) => state.scans);
  const kept = useKeptPhotos(scans);
  // While the kept photos aren't known yet, none are assumed.
  const isFirst = comparable(scans, kept ?? {}).length === 0;

  const pick = async (pose: ScanPose) => {
    const uri = await tryOpen('your photos', () => pickPhoto());
    // No photo came back, so the earlier pick and any failure on show are left as they were.
    if (!uri) return;
    haptic.tick();
    // After a failure that asks for other photos the score button is disabled, and clearing that
    // failure is what enables it again.
    checkin.clear();
    // Merges into the latest state, not the one from before the picker opened. Picking again for a
    // pose replaces its photo.
    setPhotos((before) => ({ ...before, [pose]: uri }));
  };
  // Counts the relaxed poses only. At three of four the button gets no photos and stays disabled;
  // at four it gets the whole set, with any flexed ones included.
  const picked = RELAXED_POSES.filter((pose) => photos[pose]).length;
  const tile = (pose: ScanPose) => {
    const uri = photos[pose];
    return (
      <TileBtn
        pose={pose}
        label={`${POSE_LABEL[pose]} photo${uri ? ', picked. Pick another' : ''}`}
        disabled={checkin.scoring}
        onPress={() => void pick(pose)}
      >
        {uri ? <PhotoTile pose={pose} uri={uri} height={TILE} /> : <EmptySlot />}
      </TileBtn>
    );
  };
  return (
    <Page
      title="Upload photos"
      footerBackdrop
      footer={<ScoreBtn checkin={checkin} photos={picked === RELAXED_POSES.length ? photos : undefined} />}
    >
      <View style={styles.head}>
        <T v="h3" style={styles.fill}>
          Relaxed · all four
        </T>
        <T v="cap" muted num>
          {`${picked} of ${RELAXED_POSES.length}`}
        </T>
      </View>
      <TileRow poses={RELAXED_POSES} tile={tile} />
      {flexPoses.length > 0 && (
        <>
          <T v="h3">Flexed · optional</T>
          <TileRow poses={flexPoses} tile={tile} />
        </>
      )}
      {checkin.failed && <ScoreFailed why={checkin.failed} picked />}
      <Card style={styles.card}>
        <T v="h3">For a fair score</T>
        <T v="cap" muted>
          {`Head to knees, standing straight, good light. Use photos taken today: the check-in is dated today${isFirst ? ', and your next ones are compared with it' : ' and compared with your last ones'}.`}
        </T>
      </Card>
    </Page>
  );
}

const EmptySlot = () => (
  <View style={styles.slot}>
    <BrovikIcon name="plus" size={22} color={light.accent} />
  </View>
);

/**
 * The slot's corners match those of `PhotoTile`, so only the dashed outline goes when a photo
 * fills it.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  fill: { flex: 1 },
  card: { gap: 4 },
  slot: {
    height: TILE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderCurve: 'continuous',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: light.accent,
    backgroundColor: light.accentWash,
  },
});
