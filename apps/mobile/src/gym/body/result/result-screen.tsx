/*
 * Shows one scored check-in, found by the id in its route, and saves in one go what was changed on
 * it. ScanResultScreen looks the scan up in the shared store, asks for the list again when it
 * isn't there, and mounts Result once it is. Result works out which share level to propose from
 * the usual level, the saved one, the photos on this device and the user's pick. That level is
 * sent only when save runs, from Done, the footer button or the plan button, and an open weight
 * ruler is saved before it. Leaving or going on to the plan waits for save to answer true.
 */
import {
  type BodyScan,
  isFlexPose,
  localDay,
  type ScanShare,
  ScanShareSchema,
  scanPoses,
} from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { gymHref, openGym } from '@/gym/gym-href';
import { shortDate } from '@/gym/session';
import { rising, useGrowOnce } from '@/gym/widgets';
import { THIS_DEVICE } from '@/native/this-device';
import { knownPrivacy, useFeatures, usePrivacyNow } from '@/store/settings';
import {
  Btn,
  Card,
  Empty,
  haptic,
  IconTile,
  LinkBtn,
  light,
  Page,
  Pill,
  Skeleton,
  SoftBtn,
  showActionSheet,
  showAlert,
  showFailure,
  T,
  useMotion,
} from '@/ui';
import { MovingView } from '@/ui/moving';

import { DeltaPill } from '../delta-pill';
import { shareFailure } from '../scan-api';
import { useScans } from '../scan-store';
import { ScansFailed } from '../scans-failed';
import { useKeptPhotos } from '../use-kept-photos';
import { MuscleScores, type MuscleScoresProps } from './muscle-scores';
import { ShareCard } from './share-card';
import { hasAllPhotos, photosOffFor, SHARE_FAILED } from './share-choice';
import { useWeighIn } from './use-weigh-in';
import { WeightCard } from './weight-card';

/** The check-ins whose first choice is made. Shown again, by the browser's own way forward, they aren't new any more. */
const decided = new Set<string>();

/**
 * Goes back to the scan home that is already in the stack, so that the way back doesn't lead to
 * this result again.
 */
const toHome = () => router.dismissTo(gymHref('/gym/scan'));

function askToDelete({ id }: BodyScan) {
  const remove = async () => {
    haptic.warning();
    // Leaves before the scan is removed. Otherwise this screen would still be up when its scan
    // goes from the list, and would turn into "That scan isn't here". A failure is then told over
    // the home screen.
    toHome();
    try {
      await useScans.getState().remove(id);
    } catch (error) {
      showFailure("Couldn't delete that", error);
    }
  };
  showActionSheet({
    iosAlert: true,
    title: 'Delete this check-in?',
    message: "Its scores, its photos and what friends see of it are deleted. They can't be brought back.",
    options: [{ label: 'Delete', destructive: true, onPress: () => void remove() }],
  });
}

/** One scored check-in. */
export function ScanResultScreen() {
  const { id, fresh } = useLocalSearchParams<{ id?: string; fresh?: string }>();
  const { scans, loaded, error, refresh, refreshWeights } = useScans();
  // An unknown id gives -1, and scans[-1] is undefined, which is what isMissing tests. The list
  // runs newest first, so at + 1 is the next older scan, and undefined for the oldest.
  const at = scans.findIndex((scan) => scan.id === id);
  const scan = scans[at];
  const isMissing = !scan;
  useEffect(() => {
    void refreshWeights();
  }, [refreshWeights]);
  // Depends on the boolean and not on the list. A refresh that still doesn't bring the scan leaves
  // isMissing true, so the effect doesn't run again and can't loop.
  useEffect(() => {
    if (isMissing) void refresh();
  }, [isMissing, refresh]);

  // A scan at hand is shown even when the store holds an error; the error only counts when there
  // is nothing to show.
  if (scan) {
    // The route keeps fresh=1 after the choice is made, so the flag alone isn't enough: the scan
    // must also still be private and not be in decided.
    const isNew = fresh === '1' && scan.share === 'private' && !decided.has(scan.id);
    return <Result scan={scan} previous={scans[at + 1]} fresh={isNew} />;
  }
  if (error) return <ScansFailed title="Body scan" />;
  return (
    <Page title="Body scan">
      {loaded ? (
        <Empty
          icon="camera"
          title="That scan isn't here"
          sub="It may have been deleted."
          action={<Btn kind="secondary" label="Back to Body scan" onPress={toHome} />}
        />
      ) : (
        <>
          <Skeleton height={180} />
          <Skeleton height={420} />
        </>
      )}
    </Page>
  );
}

/** How new check-ins start may have been changed on another device. Nobody sees more of one than its screen says. */
async function usualNow(shown: ScanShare): Promise<ScanShare> {
  // Private can't show more than was promised, so it needs no lookup. For the other levels the
  // lower of the two wins: shown 'photos' with a usual level of 'scores' gives 'scores', and shown
  // 'scores' with 'photos' stays 'scores'. An unknown setting throws, which save reports as a
  // failure instead of sharing on a guess.
  if (shown === 'private') return shown;
  const privacy = await knownPrivacy();
  if (!privacy) throw new Error('How check-ins start is not known.');
  // From the level that shows least.
  return ScanShareSchema.options.find((share) => share === shown || share === privacy.checkins) ?? 'private';
}

interface ResultProps {
  scan: BodyScan;
  /** The next older one. */
  previous?: BodyScan;
  /** It has just been scored. */
  fresh: boolean;
}

function Result({ scan, previous, fresh }: ResultProps) {
  const now = usePrivacyNow();
  // Who was told that it starts private shares no more because the usual level is known later.
  const isUntold = useRef(false);
  // Latches on the first null and stays for as long as the screen is mounted. Undefined doesn't
  // latch, so a level that arrives later is still taken up in that case.
  isUntold.current ||= now === null;
  const privacy = isUntold.current ? null : now;
  const usual = privacy?.checkins ?? 'private';
  const kept = useKeptPhotos(useMemo(() => [scan], [scan]));
  const photos = kept?.[scan.id];
  // Undefined means that the user picked nothing. save needs that difference: an untouched
  // proposal is checked against the current setting, a pick is sent as it is.
  const [chosen, setChosen] = useState<ScanShare>();
  const [sharing, setSharing] = useState(false);
  // Takes fresh from the first render only. A share that succeeds changes scan.share and so the
  // prop, but this stays as it was until save clears it.
  const [isNew, setIsNew] = useState(fresh);
  // An answer was lost: friends may see more than the list says, so also the level that it names is sent again.
  const [isUnsure, setIsUnsure] = useState(false);
  const grows = useGrowOnce(true);
  const weighIn = useWeighIn(previous);
  const { features } = useFeatures();

  // Until the device has told which photos it keeps, they are taken to be here.
  const arePhotosHere = !kept || hasAllPhotos(scan, photos);
  const photosOff = photosOffFor(scan, arePhotosHere);
  const start = isNew ? usual : scan.share;
  // A pick wins over the proposal. Without one, a proposal of 'photos' drops to 'scores' when
  // photos are off: a new scan that isn't shareable, with 'photos' as the usual level, starts at
  // 'scores'.
  const share = chosen ?? (start === 'photos' && photosOff ? 'scores' : start);
  const busy = sharing || weighIn.saving;

  /** Answers whether all that was chosen here is saved. */
  const save = async (): Promise<boolean> => {
    // An open ruler counts as a change, so its weight is saved first, and a failure there stops
    // before anything is shared. That save closes the ruler, so a retry after a failed share
    // doesn't send the weight again.
    if (busy || (weighIn.ruler && !(await weighIn.save()))) return false;
    // A level that equals the saved one needs no request. A new scan left private sends nothing,
    // yet still counts as decided below.
    if (share !== scan.share || isUnsure) {
      setSharing(true);
      try {
        const isAsUsual = isNew && chosen === undefined;
        await useScans.getState().setShare(scan.id, isAsUsual ? await usualNow(share) : share);
        setIsUnsure(false);
      } catch (error) {
        haptic.warning();
        const why = shareFailure(error);
        if (why === 'failed') {
          // Only this outcome leaves open what the backend did. The flag makes the next save send
          // the level even if it equals scan.share; without it, going back to the listed level
          // would skip the request.
          setIsUnsure(true);
          showFailure("Couldn't save that", error);
        } else showAlert(SHARE_FAILED[why].title, SHARE_FAILED[why].text);
        return false;
      } finally {
        setSharing(false);
      }
    }
    haptic.success();
    // Reached only when nothing failed. The set outlives this screen, while isNew turns the open
    // one into an ordinary check-in, whose level now starts from scan.share.
    decided.add(scan.id);
    setIsNew(false);
    return true;
  };
  const finish = async () => {
    if (await save()) toHome();
  };
  const plan = async () => {
    // openGym returns the function that navigates, hence the second call. It gets the scan's id,
    // so that the setup knows which check-in to work from.
    if (await save()) openGym('/gym/plan-setup', { scanId: scan.id })();
  };
  return (
    <Page
      title="Body scan"
      right={{ label: 'Done', bold: true, disabled: busy, onPress: () => void finish() }}
      footerBackdrop
      footer={<Btn label={isNew ? 'Save scan' : 'Save'} loading={busy} onPress={() => void finish()} />}
    >
      <ScoreCard scan={scan} previous={previous} grows={grows} />
      <MuscleScores scan={scan} previous={previous} grows={grows} />
      {features.weight &&
        scan.date === localDay() &&
        (weighIn.isRead ? (
          <WeightCard weighIn={weighIn} previous={previous} />
        ) : (
          weighIn.isRead === undefined && <Skeleton height={76} />
        ))}
      <PlanCard busy={busy} onPlan={() => void plan()} />
      <ShareCard
        scan={scan}
        value={share}
        usual={usual}
        onChange={setChosen}
        photosOff={photosOff}
        arePhotosHere={arePhotosHere}
        photos={photos}
        isUsualUnknown={isNew && !chosen && privacy === null}
      />
      <View style={styles.note}>
        <T v="cap" muted>
          {`A development score from your photos: how built each muscle looks${previous ? ', compared with your last scan' : ''}. Not body fat, weight or health. Private check-ins stay private: your photos are kept only on ${THIS_DEVICE} unless you share them.`}
        </T>
      </View>
      <LinkBtn label="Delete this check-in" onPress={() => askToDelete(scan)} />
    </Page>
  );
}

function sourceOf(scan: BodyScan): string {
  const poses = scanPoses(scan);
  // The left pose stands for the side views. A scan of front and back alone gets the first text;
  // one with left and a flex pose gets the text that names both.
  if (!poses.includes('left')) return 'your front and back photos';
  return poses.some(isFlexPose) ? 'your four sides and flex poses' : 'your photos from four sides';
}

/**
 * The big number is rounded but the difference is taken from the exact scores: 71.5 after 70.25
 * shows 72 and passes 1.25 to the pill, not the 2 between the rounded scores. The number rises
 * only when grows is set and motion isn't reduced.
 */
function ScoreCard({ scan, previous, grows }: MuscleScoresProps) {
  const { reduce } = useMotion();
  return (
    <Card level={2} style={styles.score}>
      <View>
        <Pill label={`Scan · ${shortDate(scan.date)}`} />
      </View>
      <MovingView style={[styles.overall, grows && !reduce && rising]}>
        <T v="big" num style={styles.number}>
          {Math.round(scan.overall)}
        </T>
        <T v="h3" muted>
          / 100
        </T>
      </MovingView>
      <View>
        {previous ? (
          <DeltaPill delta={scan.overall - previous.overall} suffix={` since ${shortDate(previous.date)}`} />
        ) : (
          <Pill kind="muted" label="First scan" />
        )}
      </View>
      <T v="cap" muted center>
        {`Overall development score, from ${sourceOf(scan)}`}
      </T>
    </Card>
  );
}

/**
 * onPlan saves before it opens anything, and save answers false while another one runs. Turning
 * the button off meanwhile spares the user a press that does nothing.
 */
const PlanCard = ({ busy, onPlan }: { busy: boolean; onPlan: () => void }) => (
  <Card style={styles.plan}>
    <View style={styles.line}>
      <IconTile name="zap" size={36} />
      <View style={styles.fill}>
        <T v="h3">Make a plan from this check-in</T>
        <T v="cap" muted>
          Your lowest scores get the most sets. Built for you; swap any lift.
        </T>
      </View>
    </View>
    <SoftBtn wide label="Build my plan" disabled={busy} onPress={onPlan} />
  </Card>
);

const styles = StyleSheet.create({
  score: { alignItems: 'center', gap: 8, paddingVertical: 20 },
  overall: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  number: { fontWeight: '700' },
  plan: { gap: 14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1, minWidth: 0 },
  note: { padding: 14, borderRadius: 14, borderCurve: 'continuous', backgroundColor: light.accentWash },
});
