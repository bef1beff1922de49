/*
 * Sums up body scans on one card: the latest score, its change, a figure coloured from the scores,
 * and a button for the next step. Everything hangs on the store's state, checked in order: not
 * loaded gives a skeleton, switched off gives a short notice, and otherwise the full card is
 * drawn. A check-in that waits to be scored takes precedence over the rest, in the pill, the lines
 * and the button.
 */
import { type BodyScan, daysBetween } from '@brovik/shared';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useGymData } from '@/gym/data';
import { gymHref, openGym } from '@/gym/gym-href';
import { shortDate } from '@/gym/session';
import { Swatches } from '@/gym/widgets';
import { THIS_DEVICE } from '@/native/this-device';
import { useFresh } from '@/store/use-fresh';
import { BrovikIcon, Card, light, Pill, Skeleton, SoftBtn, T, useToday } from '@/ui';
import { BodyPair } from '@/ui/figures';

import type { ScanDraft } from '../scan-photos';
import { useScans } from '../scan-store';
import { SCORE_LEGEND } from '../score-legend';
import { scanFills, signed } from '../scores';
import { savedTitle, takenAt } from './draft-words';

/**
 * Days after the latest check-in from which the next one counts as due.
 */
const DUE_DAYS = 21;

/** Over the home of the check-ins, so that Back leads there. */
const openOverHome = (path: string) => () => {
  router.push(gymHref('/gym/scan'));
  router.push(gymHref(path));
};

/** The latest check-in on the Gym tab's home, and the way to the next. */
export function ScanCard() {
  const { scans, loaded, error, off, saved, refresh } = useScans();
  const sex = useGymData((gym) => gym.sex);
  const today = useToday();
  useFresh(refresh);
  // The hooks stand above this return because React needs the same ones to run on each render.
  if (!loaded) return <Skeleton height={396} />;

  // Relies on the store listing the newest scan first. With one scan `previous` is undefined, and
  // with none both are.
  const [latest, previous] = scans;
  // This version can't be pressed and has no button, but its header still dates the latest scan if
  // there is one.
  if (off) {
    return (
      <Card style={styles.card}>
        <Header latest={latest} />
        <T v="cap" muted>
          Isn't set up yet. It turns on in an update.
        </T>
      </Card>
    );
  }
  // The day itself counts: a check-in of 2026-03-01 is due from 2026-03-22. Without any check-in
  // nothing is due.
  const isDue = !!latest && daysBetween(latest.date, today) >= DUE_DAYS;
  return (
    <Card opens="Body scan" onPress={openGym('/gym/scan')} style={styles.card}>
      <Header latest={latest} note={saved ? 'Not scored' : isDue ? 'Due' : undefined} leads />
      {latest && <Overall latest={latest} previous={previous} />}
      <BodyPair sex={sex} fills={latest && scanFills(latest)} height={170} />
      {latest && <Swatches items={SCORE_LEGEND} />}
      <Lines saved={saved} latest={latest} error={error} />
      <View style={styles.button}>
        {saved ? (
          <SoftBtn quiet icon="check" label="Score it" onPress={openOverHome('/gym/scan/saved')} />
        ) : (
          <SoftBtn quiet icon="camera" label="New scan" onPress={openOverHome('/gym/scan/new')} />
        )}
      </View>
    </Card>
  );
}

/**
 * The empty view in the middle takes up the spare width and pushes the date and the chevron to the
 * right.
 */
const Header = ({ latest, note, leads }: { latest?: BodyScan; note?: string; leads?: boolean }) => (
  <View style={styles.header}>
    <T v="h3">Body scan</T>
    {note && <Pill kind="warn" label={note} />}
    <View style={styles.fill} />
    {latest && (
      <T v="cap" muted>
        {shortDate(latest.date)}
      </T>
    )}
    {leads && <BrovikIcon name="chev" size={16} color={light.text3} />}
  </View>
);

function Overall({ latest, previous }: { latest: BodyScan; previous?: BodyScan }) {
  // Taken from the unrounded scores, so it can differ from the gap between two rounded ones. The
  // check below is against undefined because a change of 0 must still be shown; only a rise gets
  // the colour.
  const change = previous && latest.overall - previous.overall;
  return (
    <View style={styles.overall}>
      <T v="h1" num>
        {Math.round(latest.overall)}
      </T>
      <T v="cap" muted>
        overall
      </T>
      {previous && change !== undefined && (
        <T v="cap" num muted={change <= 0} style={change > 0 && styles.rise}>
          {`${signed(change)} since ${shortDate(previous.date)}`}
        </T>
      )}
    </View>
  );
}

/**
 * The first case that fits wins: a waiting check-in, then a scored one, which needs no lines, then
 * the load error. So a failed refresh stays unmentioned while there is a scan to show, and the
 * introduction is for those who have none.
 */
function linesOf(saved: ScanDraft | undefined, latest: BodyScan | undefined, error: boolean): string[] {
  if (saved) {
    const at = takenAt(saved);
    return [
      savedTitle(saved) + (at ? `, ${at}` : ''),
      `${saved.poses.length} photos, saved on ${THIS_DEVICE}`,
    ];
  }
  if (latest) return [];
  return error
    ? ["Couldn't load your scans"]
    : ['Four photos, a development score for each muscle', 'Private unless you share it'];
}

/**
 * Each line is its own key, so the lines of one list must differ.
 */
const Lines = ({ saved, latest, error }: { saved?: ScanDraft; latest?: BodyScan; error: boolean }) => (
  <View>
    {linesOf(saved, latest, error).map((line) => (
      <T key={line} v="cap" muted center>
        {line}
      </T>
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  overall: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  rise: { color: light.ok },
  button: { flexDirection: 'row', justifyContent: 'center' },
});
