/*
 * Shows one cardio block of the workout in progress, with a button that opens its run and one that
 * removes it. The block says whether it is done, while the run store says whether it is being run
 * right now; together they choose the button's words, icon and weight. The block is known to both
 * the run store and the run screen by its index alone.
 */
import { CARDIO_TYPE_LABEL, cardioBlockLine } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { openGym } from '@/gym/gym-href';
import type { LiveCardio } from '@/gym/session';
import { BrovikIcon, Card, light, Pill, Press, SoftBtn, T } from '@/ui';

import { CARDIO_ICON } from './cardio-icon';
import { planSub } from './cardio-plans';
import { useCardioRun } from './run-store';

export interface CardioCardProps {
  block: LiveCardio;
  /** Its place among the workout's cardio. */
  index: number;
  /**
   * The card only reports the press; taking the block out is up to the parent.
   */
  onRemove: () => void;
}

/** Cardio before or after lifting, as a part of the workout in progress. */
export function CardioCard({ block, index, onRemove }: CardioCardProps) {
  const { plan, placement, minutes = 0, done } = block;
  const { name, type } = plan;
  // False until the block is done, so the line under the name falls back to what the plan asks
  // for. "Done" stands in when there is nothing to write about the logged block.
  const logged = done && (cardioBlockLine({ ...block, name, type, minutes }) || 'Done');
  // A run of this block that has no start time yet doesn't count, so the button still says
  // "Start".
  const isGoing = useCardioRun(({ run }) => run?.block === index && run.startedAt !== undefined);
  const open = openGym('/gym/cardio-run', { block: String(index) });
  // A run in progress wins over `done`: a finished block that is run again shows "Resume", not
  // "Edit".
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <BrovikIcon name={CARDIO_ICON[type]} size={28} color={light.accent} />
        <View style={styles.words}>
          <View style={styles.kind}>
            <Pill
              label={placement === 'warmup' ? 'Warm-up' : 'After lifting'}
              kind={done ? 'ok' : 'accent'}
              icon={done ? 'check' : undefined}
            />
            <T v="cap" muted>
              {CARDIO_TYPE_LABEL[type]}
            </T>
          </View>
          <T v="h3">{name}</T>
          <T v="cap" muted num>
            {logged || planSub(plan)}
          </T>
        </View>
        <Press
          onPress={onRemove}
          aria-label={`Remove ${name}`}
          hitSlop={6}
          style={styles.remove}
          hoveredStyle={styles.hovered}
          pressedStyle={styles.pressed}
        >
          <BrovikIcon name="x" size={18} color={light.text2} />
        </Press>
      </View>
      <SoftBtn
        wide
        strong={isGoing || !done}
        label={isGoing ? `Resume ${name}` : done ? 'Edit' : `Start ${name}`}
        icon={done && !isGoing ? 'repeat' : 'play'}
        onPress={open}
      />
    </Card>
  );
}

/**
 * The remove button measures 36, and its `hitSlop` of 6 on each side makes 48 to touch. `minWidth:
 * 0` lets a long name wrap instead of pushing that button out.
 */
const styles = StyleSheet.create({
  card: { gap: 14 },
  top: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 2 },
  remove: { width: 36, height: 36, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  hovered: { backgroundColor: light.fill },
  pressed: { opacity: 0.5 },
});
