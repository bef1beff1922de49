import { StyleSheet } from 'react-native';

import { Btn, Card, T, useCloseTo } from '@/ui';

import type { ScanFailure } from '../scan-api';
import type { PosePhotos } from '../scan-photos';
import { useScans } from '../scan-store';
import { failureText, SCORE_FAILED } from './score-failures';
import type { Scoring } from './use-score-checkin';

interface ScoreBtnProps {
  checkin: Scoring;
  /** Absent until there is one of each side. */
  photos?: PosePhotos;
  /** Scores the check-in that waits on this device instead. */
  saved?: boolean;
}

/** The button below a check-in's photos: it scores them, or does what the last failure calls for. */
export function ScoreBtn({ checkin, photos, saved }: ScoreBtnProps) {
  const { scoring, failed, score, scoreSaved } = checkin;
  const close = useCloseTo('/gym/scan');
  const next = failed && SCORE_FAILED[failed].next;
  if (next === 'close') return <Btn kind="secondary" label="Close" onPress={close} />;
  return (
    <Btn
      label={next === 'retry' ? 'Try again' : 'Score my check-in'}
      disabled={(!photos && !saved) || next === 'retake'}
      loading={scoring}
      onPress={() => {
        if (saved) scoreSaved();
        else if (photos) score(photos);
      }}
    />
  );
}

/** Why a check-in did not score, and what became of its photos. */
export function ScoreFailed({ why, picked }: { why: ScanFailure; picked?: boolean }) {
  const saved = useScans((scans) => scans.saved !== undefined);
  return (
    <Card style={styles.card}>
      <T v="h3" aria-live="polite">
        {SCORE_FAILED[why].title}
      </T>
      <T v="cap" muted>
        {failureText(why, { picked, saved })}
      </T>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 4 } });
