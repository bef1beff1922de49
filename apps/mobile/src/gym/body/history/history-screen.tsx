/*
 * Shows how the check-ins went over time, with their photos, a way to compare two and a row for
 * each. `ScanHistoryScreen` decides between loading, not set up, failed and the page itself, and
 * `History` draws the page once there are scans. The kept photos are looked up once there and
 * passed to the strip and the rows, while the weights are read from the store where they are
 * needed. The code relies on the scans being newest first: the newest, the oldest and the one
 * before each scan are all taken by position.
 */
import { type BodyScan, dotted, SHARE_LABEL } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { openGym } from '@/gym/gym-href';
import { shortDate } from '@/gym/session';
import { THIS_DEVICE } from '@/native/this-device';
import { fmtBody } from '@/store/mass';
import { useFeatures } from '@/store/settings';
import { useMassUnit } from '@/store/units';
import { useFresh } from '@/store/use-fresh';
import {
  Btn,
  Card,
  Chip,
  Chips,
  Empty,
  Group,
  LinkBtn,
  light,
  Page,
  Photo,
  Press,
  ROW_INSET,
  Row,
  SideScroll,
  Skeleton,
  T,
} from '@/ui';

import { PHOTO_BACKDROP } from '../check-in/photo-tiles';
import { SavedCard } from '../check-in/saved-card';
import { DeltaPill } from '../delta-pill';
import { useScans } from '../scan-store';
import { weightOn } from '../scan-weights';
import { ScansFailed } from '../scans-failed';
import { type KeptPhotos, useKeptPhotos } from '../use-kept-photos';
import { photosHere, ScanHistoryViewer } from './history-viewer';
import { MEASURES, type Measure, measureLabel } from './scan-points';
import { ScoreTrend, WeightTrend } from './trend-cards';

/** They may have been deleted, or be on the device that took them. */
const PHOTOS_GONE = 'photos not here';

const newScan = openGym('/gym/scan/new');
const header = { label: 'New scan', bold: true, onPress: newScan };

/** The home of the body check-ins: how they went, and where the next begins. */
export function ScanHistoryScreen() {
  const { scans, weights, loaded, error, off, saved, refresh, refreshWeights } = useScans();
  useFresh(refresh);
  useFresh(refreshWeights);
  // Waits for the weights as well as the scans, so that the weight chart and the weights in the
  // rows don't appear later and move the page. An empty list of weights is enough to go on; only
  // undefined means that they are still to come.
  if (!loaded || weights === undefined)
    return (
      <Page title="Body scan">
        <Skeleton height={40} />
        <Skeleton height={190} />
        <Skeleton height={150} />
      </Page>
    );
  // Comes before the error and the empty list, so a service that isn't set up is never shown as a
  // failure or with a button for a new scan.
  if (off)
    return (
      <Page title="Body scan">
        <Empty
          icon="camera"
          title="Body scan isn't set up yet"
          sub="It turns on in an update. Nothing to do until then."
        />
      </Page>
    );
  // Only a failure with nothing to show takes the page. If a refresh fails while scans are at
  // hand, they stay on screen.
  if (error && scans.length === 0) return <ScansFailed title="Body scan" />;
  return (
    <Page title="Body scan" right={header}>
      {saved && <SavedCard saved={saved} />}
      {scans.length > 0 ? <History scans={scans} /> : <NoScans waiting={!!saved} />}
    </Page>
  );
}

/**
 * A saved check-in already has its card above, so the text speaks of its scoring and leaves out
 * the button.
 */
const NoScans = ({ waiting }: { waiting: boolean }) =>
  waiting ? (
    <Empty icon="camera" title="No scans yet" sub="Your scores over time show here once a check-in scores." />
  ) : (
    <Empty
      icon="camera"
      title="No scans yet"
      sub={`Photos from four sides give each muscle a development score. Private check-ins stay private: your photos are kept only on ${THIS_DEVICE} unless you share them.`}
      action={<Btn icon="camera" label="New scan" onPress={newScan} />}
    />
  );

function History({ scans }: { scans: readonly BodyScan[] }) {
  // The screen shows `History` only once the weights are there, but the store's type still allows
  // undefined, hence the check before the weight chart. That chart also needs the weight feature
  // to be on.
  const weights = useScans((state) => state.weights);
  const [measure, setMeasure] = useState<Measure>('overall');
  const kept = useKeptPhotos(scans);
  const { features } = useFeatures();
  // With a single scan both are the same object, and the row for comparing is left out.
  const [newest, oldest] = [scans[0], scans.at(-1)];
  return (
    <>
      <Chips scroll>
        {MEASURES.map((each) => (
          <Chip
            key={each}
            label={measureLabel(each)}
            on={each === measure}
            onPress={() => setMeasure(each)}
          />
        ))}
      </Chips>
      <ScoreTrend scans={scans} measure={measure} />
      {features.weight && weights && <WeightTrend scans={scans} weights={weights} />}
      <PhotosCard scans={scans} kept={kept} />
      {newest && oldest && newest !== oldest && (
        <Group>
          <Row
            icon="scan"
            label="Compare two scans"
            sub={`${shortDate(oldest.date)} → ${shortDate(newest.date)}, side by side`}
            onPress={openGym('/gym/scan/compare')}
          />
        </Group>
      )}
      <Group header="Every scan" inset={ROW_INSET}>
        {scans.map((scan, index) => (
          <ScanRow key={scan.id} scan={scan} older={scans[index + 1]} kept={kept} />
        ))}
      </Group>
    </>
  );
}

function PhotosCard({ scans, kept }: { scans: readonly BodyScan[]; kept?: KeptPhotos }) {
  // The id of the scan whose photos are open; undefined means that the viewer is closed. An id and
  // not a scan, so a refreshed list can't leave an old copy here.
  const [shown, setShown] = useState<string>();
  return (
    <Card style={styles.photos}>
      <View style={styles.head}>
        <T v="h3" style={styles.fill}>
          Photos
        </T>
        <LinkBtn label="See all" aria-label="See all photos" onPress={openGym('/gym/scan/photos')} />
      </View>
      <SideScroll contentContainerStyle={styles.strip}>
        {scans.map((scan, index) => (
          <ScanThumb key={scan.id} scan={scan} newest={index === 0} kept={kept} onOpen={setShown} />
        ))}
      </SideScroll>
      {kept && scans.some((scan) => photosHere(scan, kept).length > 0) && (
        <T v="cap" muted>
          {`On ${THIS_DEVICE}.`}
        </T>
      )}
      {shown && kept && (
        <ScanHistoryViewer
          scans={scans}
          kept={kept}
          start={{ scanId: shown }}
          onClose={() => setShown(undefined)}
        />
      )}
    </Card>
  );
}

interface ScanThumbProps {
  scan: BodyScan;
  newest: boolean;
  kept?: KeptPhotos;
  onOpen: (scanId: string) => void;
}

function ScanThumb({ scan: { id, date }, newest, kept, onOpen }: ScanThumbProps) {
  // There are three states. Before the lookup `kept` is undefined and the frame stays blank,
  // without claiming that anything is gone. After it, a front photo is shown and can be pressed,
  // and a scan without one gets the note and is disabled. The strip goes by the front photo alone.
  const uri = kept?.[id]?.front;
  const isGone = kept !== undefined && !uri;
  const day = shortDate(date);
  // The note is set one word to a line to fit a frame 58 wide. Its words are also the keys, so no
  // word may occur twice in it.
  return (
    <Press
      aria-label={isGone ? `${day}, ${PHOTOS_GONE}` : `${day} photos`}
      disabled={!uri}
      onPress={() => onOpen(id)}
      style={styles.thumb}
      pressedStyle={styles.pressed}
    >
      <View style={[styles.frame, isGone && styles.gone]}>
        {uri && <Photo source={{ uri }} style={StyleSheet.absoluteFill} />}
        {isGone &&
          PHOTOS_GONE.split(' ').map((word) => (
            <T key={word} style={styles.goneText}>
              {word}
            </T>
          ))}
      </View>
      <T v="cap" muted={!newest} style={newest && styles.strong}>
        {day}
      </T>
    </Press>
  );
}

/**
 * `older` is the next scan in the list, so the change is measured against the check-in just
 * before. The last row has none: it says "first scan" and shows no change. Scores of 64, 61 and 60
 * from the top give changes of 3 and 1, and then none.
 */
function ScanRow({ scan, older, kept }: { scan: BodyScan; older?: BodyScan; kept?: KeptPhotos }) {
  const weights = useScans((state) => state.weights);
  const unit = useMassUnit();
  const lb = weightOn(weights, scan.date);
  // Parts that don't apply are passed as false or undefined. The note on photos waits for `kept`,
  // or each row would show it until the lookup is done.
  const about = dotted(
    SHARE_LABEL[scan.share],
    lb !== undefined && `${fmtBody(lb, unit)} ${unit}`,
    kept && !kept[scan.id]?.front && PHOTOS_GONE,
    !older && 'first scan',
  );
  return (
    <Row
      label={shortDate(scan.date)}
      sub={about}
      value={Math.round(scan.overall)}
      trail={older && <DeltaPill delta={scan.overall - older.overall} />}
      onPress={openGym('/gym/scan/result', { id: scan.id })}
    />
  );
}

/**
 * The photo fills its frame by absolute position, so the frame needs its fixed size, and
 * `overflow` cuts the photo to the round corners.
 */
const styles = StyleSheet.create({
  photos: { gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  strip: { gap: 10 },
  thumb: { alignItems: 'center', gap: 4, borderRadius: 10 },
  pressed: { opacity: 0.7 },
  frame: {
    width: 58,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: PHOTO_BACKDROP,
  },
  gone: { backgroundColor: light.track },
  goneText: { fontSize: 11, lineHeight: 14, color: light.text2 },
  strong: { fontWeight: '600' },
});
