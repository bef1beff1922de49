/*
 * Lists the check-in photos held on this device, either grouped by check-in or as a grid of a
 * single pose. The screen first settles what there is to show: a failure, a skeleton, an empty
 * page or the gallery. The gallery holds the chosen filter and the photo to open. Both layouts
 * report a tap as a check-in id with a pose, and that pair mounts the full-screen viewer over the
 * same list of scans.
 */
import { type BodyScan, POSE_LABEL, POSE_SHORT, SCAN_POSES, type ScanPose } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { shortDate } from '@/gym/session';
import { THIS_DEVICE } from '@/native/this-device';
import { useFresh } from '@/store/use-fresh';
import { Chip, Chips, Empty, Page, Photo, Press, Skeleton, T } from '@/ui';

import { PHOTO_BACKDROP, PhotoTile, PoseBadge, TileBtn, TileRow } from '../check-in/photo-tiles';
import { useScans } from '../scan-store';
import { ScansFailed } from '../scans-failed';
import { type KeptPhotos, useKeptPhotos } from '../use-kept-photos';
import { type HistoryStart, photosHere, ScanHistoryViewer } from './history-viewer';

/**
 * Either one pose for the grid or `all` for the blocks by check-in.
 */
type Filter = 'all' | ScanPose;

const IN_A_ROW = 3;

/** Every check-in photo on this device. */
export function ScanPhotosScreen() {
  const { scans, loaded, error, refresh } = useScans();
  const kept = useKeptPhotos(scans);
  useFresh(refresh);
  // Comes before the loading test, so a failed first load doesn't end in a lasting skeleton. When
  // scans are already at hand, a failed refresh leaves them on screen.
  if (error && scans.length === 0) return <ScansFailed title="Photos" />;
  // Two things must be there: the scans, and the lookup of which photos lie on this device.
  // Without waiting for the second, the empty page could flash up before the photos are known.
  if (!kept || !loaded)
    return (
      <Page title="Photos">
        <Skeleton height={40} />
        <Skeleton height={190} />
      </Page>
    );
  // Check-ins without a photo here drop out at this point, so the gallery draws no empty block.
  // `filter` keeps the order in which the scans came.
  const withPhotos = scans.filter((scan) => photosHere(scan, kept).length > 0);
  if (withPhotos.length === 0)
    return (
      <Page title="Photos">
        <Empty
          icon="camera"
          title={`No photos on ${THIS_DEVICE}`}
          sub="A check-in's photos stay on the device that took them. A browser's go when you sign out."
        />
      </Page>
    );
  return <Gallery scans={withPhotos} kept={kept} />;
}

interface GalleryProps {
  /** Newest first; each has a photo here. */
  scans: readonly BodyScan[];
  kept: KeptPhotos;
}

function Gallery({ scans, kept }: GalleryProps) {
  const [chosen, setChosen] = useState<Filter>('front');
  // Undefined while the viewer is closed. Setting it mounts the viewer, and clearing it takes the
  // viewer away.
  const [start, setStart] = useState<HistoryStart>();
  // Only poses with at least one photo here get a chip, in the order of `SCAN_POSES`.
  const poses = SCAN_POSES.filter((pose) => scans.some(({ id }) => kept[id]?.[pose]));
  // The pose asked for may have no photo, as can happen with the initial `front`; then all are
  // shown. `chosen` itself stays, so the pose takes effect once it has a photo. A choice of `all`
  // matches no pose and ends up here too.
  const filter = poses.find((pose) => pose === chosen) ?? 'all';
  return (
    <Page title="Photos">
      <Chips scroll>
        {(['all', ...poses] as const).map((each) => (
          <Chip
            key={each}
            label={each === 'all' ? 'Every pose' : POSE_SHORT[each]}
            on={each === filter}
            onPress={() => setChosen(each)}
          />
        ))}
      </Chips>
      {filter === 'all' ? (
        scans.map((scan) => <ScanPhotos key={scan.id} scan={scan} kept={kept} onOpen={setStart} />)
      ) : (
        <PoseGrid pose={filter} scans={scans} kept={kept} onOpen={setStart} />
      )}
      {start && (
        <ScanHistoryViewer scans={scans} kept={kept} start={start} onClose={() => setStart(undefined)} />
      )}
    </Page>
  );
}

/**
 * Names the photo by check-in and pose rather than by position, since the two layouts order their
 * tiles differently.
 */
type OnOpen = { onOpen: (start: HistoryStart) => void };

function ScanPhotos({ scan, kept, onOpen }: { scan: BodyScan; kept: KeptPhotos } & OnOpen) {
  // Supplies the poses for the tile row, so a pose without a photo here gets no tile.
  const photos = photosHere(scan, kept);
  const day = shortDate(scan.date);
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <T v="h3" style={styles.fill}>
          {day}
        </T>
        <T v="cap" muted num>
          {`Overall ${Math.round(scan.overall)}`}
        </T>
      </View>
      <TileRow
        poses={photos.map(({ pose }) => pose)}
        tile={(pose) => (
          <TileBtn
            pose={pose}
            label={`${day}, ${POSE_LABEL[pose]} photo. Open full screen`}
            onPress={() => onOpen({ scanId: scan.id, pose })}
          >
            <PhotoTile pose={pose} uri={kept[scan.id]?.[pose] ?? ''} height={120} />
          </TileBtn>
        )}
      />
    </View>
  );
}

/** One pose of every check-in. */
function PoseGrid({ pose, scans, kept, onOpen }: GalleryProps & { pose: ScanPose } & OnOpen) {
  // Check-ins lacking this pose are left out before the grid is laid, so they leave no gaps
  // between photos.
  const shown = scans.filter(({ id }) => kept[id]?.[pose]);
  // The index at which each row starts. Seven photos make ceil(7 / 3) = 3 rows, starting at 0, 3
  // and 6.
  const rows = Array.from({ length: Math.ceil(shown.length / IN_A_ROW) }, (_, row) => row * IN_A_ROW);
  return (
    <View style={styles.block}>
      <T v="cap" muted>
        {`${POSE_LABEL[pose]}, every check-in, newest first.`}
      </T>
      {rows.map((from) => (
        <View key={from} style={styles.row}>
          {Array.from({ length: IN_A_ROW }, (_, column) => {
            const scan = shown[from + column];
            // Fills up the last row. With seven photos, the row from 6 has one photo and two of
            // these; without them the lone cell would stretch over the full width.
            if (!scan) return <View key={column} style={styles.fill} />;
            const day = shortDate(scan.date);
            const overall = Math.round(scan.overall);
            // Relies on the scans being newest first: index 0 is then the latest one with this
            // pose, and its date stands out.
            const newest = from + column === 0;
            return (
              <Press
                key={scan.id}
                aria-label={`${day}, ${POSE_LABEL[pose]} photo, overall ${overall}. Open full screen`}
                onPress={() => onOpen({ scanId: scan.id, pose })}
                style={[styles.fill, styles.cell]}
                pressedStyle={styles.pressed}
              >
                <View style={styles.photo}>
                  <Photo source={{ uri: kept[scan.id]?.[pose] ?? '' }} style={StyleSheet.absoluteFill} />
                  <PoseBadge label={String(overall)} />
                </View>
                <T v="cap" center muted={!newest} style={newest && styles.strong}>
                  {day}
                </T>
              </Press>
            );
          })}
        </View>
      ))}
    </View>
  );
}

/**
 * `fill` gives the cells of a row equal widths, and its `minWidth: 0` lets one get narrower than
 * its text.
 */
const styles = StyleSheet.create({
  block: { gap: 10 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  fill: { flex: 1, minWidth: 0 },
  row: { flexDirection: 'row', gap: 8 },
  cell: { gap: 4, borderRadius: 12 },
  pressed: { opacity: 0.8 },
  photo: {
    height: 150,
    borderRadius: 12,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: PHOTO_BACKDROP,
  },
  strong: { fontWeight: '600' },
});
