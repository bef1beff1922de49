/*
 * Shows one lift of the running workout with everything that can be done to it. Hooks bring the
 * lift's facts and its past; the record among them goes into the check-off hook, whose marks and
 * press handler pass on to the set table. Edits go to the store's actions and come back as new
 * props. Two small hooks at the end put the superset and the swap into words for the card's head.
 */
import { localDay } from '@brovik/shared';
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymData } from '@/gym/data';
import { openGym } from '@/gym/gym-href';
import { HeartRateSource } from '@/gym/heart/heart-lines';
import {
  fmtClock,
  isWorkingSet,
  type LiveExercise,
  type LiveSession,
  noteWhen,
  supersetGroups,
} from '@/gym/session';
import { LastNote, NoteInput } from '@/gym/widgets';
import { Card, LinkBtn, SoftBtn, T } from '@/ui';

import { CardHead } from './card-head';
import { useCheckSet } from './check-set';
import { nextWarmup, plateLine } from './lift-lines';
import { showLiftOptions } from './lift-options';
import { useLive } from './live-store';
import { typedIn } from './session-reading';
import { SetTable } from './set-table';
import { useLiftFacts } from './use-lift-facts';
import { usePast } from './use-past';

export interface ExerciseCardProps {
  /**
   * The place of `exercise` in `session.exercises`. The store's actions find the lift by it, so
   * the two must belong together.
   */
  ei: number;
  exercise: LiveExercise;
  session: LiveSession;
  onReorder: () => void;
}

/** The lift in focus: its past, its sets, its note. */
export function ExerciseCard({ ei, exercise, session, onReorder }: ExerciseCardProps) {
  const { name, sets, notes = '', planNote } = exercise;
  const unit = typedIn(exercise, session);
  const facts = useLiftFacts(exercise, unit);
  const { lift, key, last, best } = facts;
  const { barLb } = useGymData((gym) => gym.prefs);
  const lastNote = usePast().records.notes.get(key);
  // `best` is from before this workout, so sets checked off today don't raise the bar for the next
  // one.
  const { marks, check } = useCheckSet(ei, lift, best);
  const showOptions = useCallback(() => showLiftOptions(ei, onReorder), [ei, onReorder]);
  // Only actions are taken here, so the card needs no subscription; what it shows of the session
  // comes through the props.
  const { addSet, addWarmups, setNote } = useLive.getState();

  // Without a known lift this is false: no plates are shown, and warm-ups are reckoned without a
  // bar.
  const isBarbell = lift?.equipment === 'barbell';
  // The plates are those of the next set to lift, or of the last set once all are done.
  const loaded = sets.find((set) => !set.done) ?? sets.at(-1);
  const plates = isBarbell && loaded ? plateLine(loaded.weight, unit, barLb) : undefined;
  const addWarmup = () => addWarmups(ei, [nextWarmup(exercise, unit, last, isBarbell ? barLb : 0)]);

  return (
    <Card style={styles.card}>
      <CardHead
        {...{ ei, name, facts, planNote, plates }}
        superset={useSupersetWords(session, ei)}
        swap={useSwapWords(exercise)}
        onOptions={showOptions}
      />
      {lastNote && (
        <LastNote
          when={noteWhen(lastNote.date, localDay())}
          text={lastNote.text}
          onAll={openGym('/gym/exercise/[id]', { id: key })}
        />
      )}
      <SetTable ei={ei} sets={sets} unit={unit} liftKey={key} marks={marks} onCheck={check} />
      {sets.some((set) => !isWorkingSet(set)) && (
        <T v="cap" muted>
          Warm-ups rest 60 s and don't count toward volume.
        </T>
      )}
      <HeartRateSource />
      {lift?.category === 'cardio' ? (
        <LinkBtn label="Add set" onPress={() => addSet(ei)} />
      ) : (
        <View style={styles.add}>
          <View style={styles.button}>
            <SoftBtn wide quiet label="Add warm-up" icon="flame" onPress={addWarmup} />
          </View>
          <View style={styles.button}>
            <SoftBtn wide label="Add set" icon="plus" onPress={() => addSet(ei)} />
          </View>
        </View>
      )}
      <NoteInput
        label={`Note for ${name}`}
        placeholder="Note for next time"
        value={notes}
        onChangeText={(text) => setNote(ei, text)}
      />
    </Card>
  );
}

/** Where the lift stands in its superset, and what follows each of its sets. */
function useSupersetWords({ exercises }: LiveSession, ei: number) {
  // A place that holds no exercise reads as one without a superset, and the hook answers
  // undefined.
  const { superset, restSec = 0 } = exercises[ei] ?? {};
  const group = superset ? supersetGroups(exercises).get(superset) : undefined;
  // Once the set under way is checked off.
  const open = group?.members.filter(
    (at) => (exercises[at]?.sets.filter((set) => !set.done).length ?? 0) > (at === ei ? 1 : 0),
  );
  // The next member further down that still has a set to do. With one open set each at places 2
  // and 3, checking off at 2 leads to 3 without rest. When none is found, the place -1 holds no
  // exercise and the name is undefined.
  const after = exercises[open?.find((at) => at > ei) ?? -1]?.name;
  // The round starts over here. From place 3, with a set still open at 2, the words are a rest and
  // then back to the lift at 2.
  const first = exercises[open?.[0] ?? -1]?.name;
  const label = group && `Superset · ${group.letter}${group.members.indexOf(ei) + 1}`;
  const rest = `then rest ${fmtClock(restSec)}${first ? `, back to ${first}` : ''}`;
  const next = after ? `then ${after}, no rest` : rest;
  // Memoised by its texts, so the object stays the same while the session changes with every key
  // typed.
  return useMemo(() => (label ? { label, next } : undefined), [label, next]);
}

function useSwapWords({ swappedFrom, swappedLastTime, sets }: LiveExercise) {
  const from = swappedFrom && `In place of ${swappedFrom.name}${swappedLastTime ? ', like last time' : ''}`;
  // Turns false with the first set checked off and true again when that is taken back, although
  // `swapBack` can also keep sets that were lifted.
  const canUndo = !sets.some((set) => set.done);
  return useMemo(() => (from ? { from, canUndo } : undefined), [from, canUndo]);
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  add: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1, flexShrink: 1 },
});
