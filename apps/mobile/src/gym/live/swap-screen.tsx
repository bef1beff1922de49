/*
 * Lets the user replace the open exercise, from suggestions or, once something is typed, from
 * search results. Both views draw on the same lists and end in the same swap, which changes the
 * live session and closes the sheet. The full picker is the way out when nothing fits.
 */
import { counted, type Equipment, type Exercise } from '@brovik/shared';
import { router } from 'expo-router';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymData, useRecords } from '@/gym/data';
import { videoFor } from '@/gym/exercises/exercise-videos';
import { liftIcon } from '@/gym/exercises/lift-icon';
import { replaceLive } from '@/gym/exercises/pick-exercises';
import { SearchField } from '@/gym/exercises/search-field';
import { gymHref } from '@/gym/gym-href';
import { findDay, isPlanned, wrapping } from '@/gym/session';
import { YouTubePlay } from '@/gym/widgets';
import { useUnitFor } from '@/store/units';
import { Group, Heard, haptic, LinkBtn, Row, Said, T, Title, useCloseTo } from '@/ui';

import { EquipmentChips } from './equipment-chips';
import { Gone } from './gone';
import { openVideo } from './lift-options';
import { useLive } from './live-store';
import { swapLine, swapLists } from './swap-lists';
import { TallSheet } from './tall-sheet';
import { useLiveExercise } from './use-live-exercise';

/** Another lift where the rack is taken. */
export function SwapScreen() {
  // Split in two so that the hooks of Swap run only with an exercise at hand, and none is called
  // conditionally.
  const open = useLiveExercise();
  return open ? <Swap {...open} /> : <Gone />;
}

function Swap({ ei, session, exercise }: NonNullable<ReturnType<typeof useLiveExercise>>) {
  const close = useCloseTo('/gym/live');
  const { last } = useRecords();
  const program = useGymData((gym) => gym.program);
  const unitFor = useUnitFor();
  const [text, setText] = useState('');
  // Undefined means all equipment. It is kept here, so it outlasts a search, which it doesn't
  // narrow.
  const [kind, setKind] = useState<Equipment>();
  // Typing and choosing equipment render again without building the lists anew.
  const lists = useMemo(
    () => swapLists(exercise, session.exercises, last),
    [exercise, session.exercises, last],
  );
  const { swappedOut, doneBefore, neverDone, kinds } = lists;

  // Choosing the replaced lift is a way back, not a new swap, wherever it was tapped: search
  // returns the same record as the list, so the comparison holds there too.
  const swap = (lift: Exercise) => {
    haptic.success();
    if (lift === swappedOut) useLive.getState().swapBack(ei);
    else replaceLive(ei, lift.id);
    close();
  };
  // Closes this sheet before opening the picker, and hands it the place of the lift to replace.
  const openPicker = () => {
    close();
    router.push(gymHref('/gym/add-exercise', { replace: String(ei) }));
  };
  // An empty list gives no group at all, so no header stands alone.
  const group = (header: string, found: readonly Exercise[]) =>
    found.length > 0 && (
      <Group key={header} header={header}>
        {found.map((lift) => (
          <SwapRow
            key={lift.id}
            lift={lift}
            line={wrapping(swapLine(lift, last.get(lift.id), unitFor(lift.name, lift.id)))}
            onPress={() => swap(lift)}
          />
        ))}
      </Group>
    );

  const fullSearch = <LinkBtn label="Open the full search" onPress={openPicker} />;
  // Blanks alone count as no search and leave the suggestions in place.
  const query = text.trim();
  const found = query ? lists.search(query) : undefined;
  // False while nothing is searched, since found is undefined then; only a search without results
  // makes it true. It then hides the note below the title and brings up the link to the full
  // search.
  const hasNone = found?.sameMuscle.length === 0 && found.others.length === 0;
  const day = findDay(program, session.templateId);
  // One finished set is enough to make the swap a matter of today alone, as is a lift that the
  // day's plan doesn't have.
  const staysNextTime = isPlanned(day, exercise) && !exercise.sets.some((set) => set.done);
  return (
    <TallSheet>
      <View>
        <Title v="h2">{`Swap ${exercise.name}`}</Title>
        {/* Without a program the same exercises may be repeated, this one too. */}
        {day && !hasNone && (
          <T v="sub" muted>
            {staysNextTime ? `Your next ${session.title} starts with it too.` : 'Just today.'}
          </T>
        )}
      </View>
      <SearchField value={text} onChangeText={setText} />
      {found ? (
        <>
          {group('Same muscle', found.sameMuscle)}
          {group('Other lifts', found.others)}
          <Said text={!hasNone && counted(found.sameMuscle.length + found.others.length, 'lift')} />
          <Heard>{hasNone && <T muted center>{`No lifts match "${query}"`}</T>}</Heard>
          {hasNone && fullSearch}
        </>
      ) : (
        <>
          {swappedOut &&
            group(exercise.swappedLastTime ? 'Swapped out last time' : 'Swapped out', [swappedOut])}
          {group("You've done", doneBefore)}
          <EquipmentChips kinds={kinds} value={kind} onChange={setKind} />
          {group('Same muscle', kind ? neverDone.filter(({ equipment }) => equipment === kind) : neverDone)}
          {/* Nobody knows which muscle a lift of the user's own is for. */}
          {doneBefore.length + neverDone.length === 0 && fullSearch}
        </>
      )}
    </TallSheet>
  );
}

interface SwapRowProps {
  lift: Exercise;
  line: string;
  onPress: () => void;
}

/**
 * The video button stands beside the row, not inside it, so watching doesn't swap the lift.
 * Without a video the row takes the full width.
 */
const SwapRow = ({ lift, line, onPress }: SwapRowProps) => (
  <View style={styles.row}>
    <View style={styles.lift}>
      <Row icon={liftIcon(lift)} label={lift.name} sub={line} chevron={false} onPress={onPress} />
    </View>
    {videoFor(lift.id) && <YouTubePlay label={`Watch ${lift.name}`} onPress={() => openVideo(lift.id)} />}
  </View>
);

/**
 * The zero minimum lets a long name shrink instead of pushing the video button out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  lift: { flex: 1, minWidth: 0 },
});
