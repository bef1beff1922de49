/*
 * Lets the user pick who sees a check-in and tells what the pick means. It holds no level of its
 * own: a pick goes up through onChange and comes back as value, and the screen sends it later. A
 * pick that differs from the usual level also raises a question, whose answer can keep the pick,
 * make it the usual level at once, or take it back.
 */
import {
  type BodyScan,
  isFlexPose,
  type ScanPose,
  type ScanShare,
  SHARE_OPTIONS,
  scanPoses,
} from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { usePrivacy } from '@/store/settings';
import { BrovikIcon, Group, haptic, light, Seg, showActionSheet, T, tellIfNotSaved } from '@/ui';

import { PhotoTile, TileRow } from '../check-in/photo-tiles';
import type { PosePhotos } from '../scan-photos';
import { MAKE_USUAL, PHOTOS_OFF, type PhotosOff, shareText } from './share-choice';

interface ShareCardProps {
  scan: BodyScan;
  /** The level that is chosen now; the screen sends it once the user is done. */
  value: ScanShare;
  /** How new check-ins start. */
  usual: ScanShare;
  onChange: (share: ScanShare) => void;
  /**
   * Why the level with photos can't be picked; undefined when it can.
   */
  photosOff?: PhotosOff;
  /** The scan's photos on this device. */
  photos?: PosePhotos;
  /**
   * Also true while the device hasn't answered yet, so the tiles wait for photos as well.
   */
  arePhotosHere: boolean;
  /** The backend didn't tell how new check-ins start. */
  isUsualUnknown: boolean;
}

/** Who sees a check-in. */
export function ShareCard({
  scan,
  value,
  usual,
  onChange,
  photosOff,
  photos,
  arePhotosHere,
  isUsualUnknown,
}: ShareCardProps) {
  const pick = (next: ScanShare) => {
    if (next === value) return;
    onChange(next);
    // The pick is applied before the question, so the undo has to put back the level from before
    // the press. With value and usual both 'private', picking 'scores' shows 'scores' at once, and
    // cancelling returns to 'private'. Picking the usual level asks nothing.
    if (next !== usual) askForUsual(next, () => onChange(value));
  };
  // The photos option is disabled when photosOff is set, except while it is the chosen level, so
  // that the selected segment is never a disabled one.
  return (
    <Group header="Share with friends">
      <View style={styles.body}>
        <Seg
          items={SHARE_OPTIONS.map((option) => ({
            ...option,
            disabled: option.value === 'photos' && !!photosOff && value !== 'photos',
          }))}
          value={value}
          onChange={pick}
          asks
        />
        {value === 'photos' && photos && arePhotosHere && <Photos scan={scan} photos={photos} />}
        <View style={styles.line}>
          <BrovikIcon name={value === 'private' ? 'lock' : 'users'} size={18} color={light.text2} />
          <T v="cap" muted style={styles.fill}>
            {shareText(value, scan, arePhotosHere)}
          </T>
        </View>
        {isUsualUnknown && (
          <T v="cap" muted>
            Couldn't check how you share check-ins, so this one starts private.
          </T>
        )}
        {photosOff && (
          <T v="cap" muted>
            {PHOTOS_OFF[photosOff]}
          </T>
        )}
      </View>
    </Group>
  );
}

/** Offers to start every new check-in this way. Who leaves the question takes the choice back. */
function askForUsual(share: ScanShare, undo: () => void) {
  haptic.warning();
  showActionSheet({
    title: MAKE_USUAL[share],
    message: 'Your next check-ins will start this way. You can still change any one.',
    options: [
      { label: 'Just this time', onPress: haptic.light },
      {
        label: 'Always',
        // Changes only the setting for later check-ins. The level of this one still waits for the
        // screen's save.
        onPress: () => {
          haptic.success();
          tellIfNotSaved(usePrivacy.getState().set({ checkins: share }));
        },
      },
    ],
    // Closing the sheet is not the same as "Just this time", which leaves the pick in place.
    onCancel: () => {
      haptic.light();
      undo();
    },
  });
}

function Photos({ scan, photos }: { scan: BodyScan; photos: PosePhotos }) {
  // The empty address only satisfies the type: the card renders this when every pose of the scan
  // has a photo.
  const tile = (pose: ScanPose) => <PhotoTile pose={pose} uri={photos[pose] ?? ''} height={110} />;
  const poses = scanPoses(scan);
  // Flex poses get a row of their own, which is left out when the scan has none.
  const flexed = poses.filter(isFlexPose);
  return (
    <>
      <TileRow poses={poses.filter((pose) => !isFlexPose(pose))} tile={tile} />
      {flexed.length > 0 && <TileRow poses={flexed} tile={tile} />}
    </>
  );
}

const styles = StyleSheet.create({
  body: { gap: 12, padding: 14 },
  line: { flexDirection: 'row', gap: 8 },
  fill: { flex: 1 },
});
