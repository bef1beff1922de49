/*
 * Draws the exercise picker: a search field, category chips, the user's own matches, a row for a
 * new name and the library's matches. The route's parameters decide through `pickingFor` what may
 * be offered and where the picks go. Typing and the chips change the lists but not the picks, so a
 * choice survives a new search. In single mode a press confirms at once; otherwise presses toggle
 * rows until the button at the top hands them over together.
 */
import { counted, EXERCISE_CATEGORIES, type ExerciseCategory, toggled } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { startTransition, useMemo, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { useRecords } from '@/gym/data';
import { wrapping } from '@/gym/session';
import { useUnitFor } from '@/store/units';
import {
  Check,
  Chip,
  Chips,
  Group,
  Heard,
  haptic,
  type IconName,
  ListEnd,
  light,
  Page,
  Row,
  Said,
  SheetTop,
  T,
  useCloseTo,
} from '@/ui';

import { liftIcon } from './lift-icon';
import { type PickerParams, pickingFor } from './pick-exercises';
import { customName, exerciseLine, lastText, ownExercises, searchExercises } from './search';
import { SearchField } from './search-field';

/** So many are drawn at once; typing redraws them all. */
const BIT = 20;

/** Exercises of the library, or of the user's own, for whatever the picker was opened for. */
export function PickerScreen() {
  const { single, libraryOnly, noCardio, title, take } = pickingFor(useLocalSearchParams<PickerParams>());
  const close = useCloseTo('/gym');
  // `last` holds what was done last for each exercise and both sorts the library and fills the
  // rows; `prs` is where the user's own exercises are found.
  const { last, prs } = useRecords();
  const unitFor = useUnitFor();
  const field = useRef<TextInput>(null);
  const [text, setText] = useState('');
  const [category, setCategory] = useState<ExerciseCategory>();
  // Library ids and custom names share this list, in the form in which `take` receives them.
  const [picks, setPicks] = useState<readonly string[]>([]);
  // Searching filters and sorts the library, so it is repeated only when the search or the records
  // change, not when a row is ticked.
  const found = useMemo(
    () => searchExercises({ text, category, noCardio }, last),
    [text, category, noCardio, last],
  );
  // Grows by 20 whenever the end of the list comes near: 20, 40, 60. The list's end is keyed by
  // this number, so React mounts a fresh one after each step, and the transition lets typing go
  // ahead of the longer redraw.
  const [drawn, setDrawn] = useState(BIT);
  // A blank search gives none of the user's own exercises, so they appear only once something is
  // typed.
  const owns = libraryOnly ? [] : ownExercises(text, prs);
  // Undefined when the field is blank or the library has that very name, and then no row offers to
  // create it.
  const typed = libraryOnly ? undefined : customName(text);
  const count = found.length + owns.length;
  // With "Tyre flips" already logged, typing "tyre flips" shows the existing exercise and hides
  // the row that would add it again. Case makes no difference.
  const isKnown = owns.some(({ name }) => name.toLowerCase() === typed?.toLowerCase());

  const confirm = (chosen: readonly string[]) => {
    // "Done" with nothing picked only closes; `take` is never called with an empty list.
    if (chosen.length === 0) return close();
    haptic.success();
    // Closing is left to `take`, because a question about the program day may have to be answered
    // first.
    take(chosen, close);
  };
  const pick = (key: string) => {
    // The key is passed on directly, since picks put into state would not be readable until the
    // next render.
    if (single) return confirm([key]);
    haptic.tick();
    setPicks(toggled(picks, key));
  };
  // The key does three jobs: React's key, the mark of a selected row and the pick itself. For the
  // user's own exercises it must therefore be the name, not the key of their record.
  const row = (key: string, icon: IconName, label: string, sub: string) => (
    <Row
      key={key}
      icon={icon}
      label={label}
      sub={sub}
      chevron={false}
      selected={picks.includes(key)}
      onPress={() => pick(key)}
      trail={!single && <Check on={picks.includes(key)} />}
    />
  );

  return (
    <View style={styles.screen}>
      <SheetTop
        title={title}
        onCancel={close}
        action={
          single
            ? undefined
            : { label: picks.length > 0 ? `Add (${picks.length})` : 'Done', onPress: () => confirm(picks) }
        }
      />
      <Page headerShown={false}>
        <SearchField ref={field} value={text} onChangeText={setText} />
        <Chips scroll>
          {EXERCISE_CATEGORIES.map(({ value, label }) => (
            <Chip
              key={value}
              small
              label={label}
              on={value === category}
              onPress={() => setCategory(value === category ? undefined : value)}
            />
          ))}
        </Chips>
        {owns.length > 0 && (
          <Group>
            {owns.map(({ key, name }) =>
              row(name, liftIcon(), name, `Your own${lastText(last.get(key), unitFor(name))}`),
            )}
          </Group>
        )}
        {typed && !isKnown && <Group>{row(typed, 'plus', `Add “${typed}”`, 'As a custom exercise')}</Group>}
        {found.length > 0 && (
          <Group
            header={found.some(({ id }) => last.has(id)) ? 'Recent first' : counted(found.length, 'exercise')}
          >
            {found.slice(0, drawn).map((exercise) => {
              const { id, name } = exercise;
              // A library row is picked by its id, which is also how its last sets are found.
              return row(
                id,
                liftIcon(exercise),
                name,
                wrapping(exerciseLine(exercise, last.get(id), unitFor(name, id))),
              );
            })}
          </Group>
        )}
        <Said text={text.trim() && count > 0 && counted(count, 'exercise')} />
        <Heard>
          {count === 0 && (
            <T muted center>
              {typed ? 'Nothing matches. Add it as your own above.' : 'Nothing matches.'}
            </T>
          )}
        </Heard>
        {drawn < found.length && (
          <ListEnd key={drawn} onNear={() => startTransition(() => setDrawn(drawn + BIT))} />
        )}
        {!libraryOnly && (
          <Group>
            <Row
              icon="plus"
              label="Create a custom exercise"
              chevron={false}
              onPress={() => field.current?.focus()}
            />
          </Group>
        )}
      </Page>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: light.bg } });
