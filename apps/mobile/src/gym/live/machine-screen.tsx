/*
 * Lets the user choose, add or name the machine for the lift that is open in the running workout.
 * The past workouts and the saved preferences give the list of letters, their names and the line
 * under each; the live workout gives the current letter. Choosing a letter writes the exercise
 * back through the live store and closes the sheet, while names go to the preferences. One local
 * state switches the sheet between its two faces, the list to choose from and the fields for the
 * names.
 */
import { dotted, lastMachine } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  machineName,
  machineRecords,
  machinesOf,
  nextMachine,
  useGymData,
  useGymKnown,
  useLifts,
} from '@/gym/data';
import { onMachineLive, setText, shortDate } from '@/gym/session';
import {
  BrovikIcon,
  Group,
  light,
  Row,
  SheetBody,
  SheetTextButton,
  T,
  TextRow,
  Title,
  useCloseTo,
} from '@/ui';

import { Gone } from './gone';
import { bestText, topSet } from './lift-lines';
import { useLive } from './live-store';
import { keyOf, typedIn } from './session-reading';
import { useLiveExercise } from './use-live-exercise';

/**
 * Holds for the fields and again when the names are saved.
 */
const MAX_NAME = 24;

/** Which machine the lift is done on. Each keeps its own numbers. */
export function MachineScreen() {
  const open = useLiveExercise();
  return open ? <Machines {...open} /> : <Gone />;
}

/** "leg press", but "Smith squat". */
const inSentence = (name: string) =>
  name.startsWith('Smith') ? name : name.charAt(0).toLowerCase() + name.slice(1);

/**
 * Mounted only while there is an open exercise, so nothing here has to deal with a missing one.
 */
function Machines({ ei, session, exercise }: NonNullable<ReturnType<typeof useLiveExercise>>) {
  const close = useCloseTo('/gym/live');
  const lifts = useLifts();
  const { prefs, setPrefs } = useGymData();
  const isKnown = useGymKnown();
  // Undefined while the list is shown; an object, even an empty one, means that names are being
  // edited. It holds only the letters whose text was changed, and a field that was emptied stays
  // empty because '' still wins over the saved name.
  const [typed, setTyped] = useState<Record<string, string>>();
  const key = keyOf(exercise);
  const unit = typedIn(exercise, session);
  // The exercise's own machine goes first, then the last one found in the past workouts, then 'A'
  // for a lift without either.
  const current = exercise.machine ?? lastMachine(lifts, key) ?? 'A';
  const letters = machinesOf(lifts, prefs, key, current);
  const next = nextMachine(letters);
  const names = prefs.machineNames[key] ?? {};

  // Spreads the old names at both levels, so that naming one machine keeps the names of this
  // lift's other machines and those of other lifts.
  const saveNames = (changed: Record<string, string>) =>
    void setPrefs({ machineNames: { ...prefs.machineNames, [key]: { ...names, ...changed } } });
  const use = (letter: string) => {
    const { setMachine } = useLive.getState();
    // Choosing the machine already in use changes nothing in the workout and only closes the
    // sheet.
    if (letter !== current) setMachine(ei, onMachineLive(exercise, letter, lifts, prefs, unit));
    close();
  };
  const add = (letter: string) => {
    // Even without a name it stays in the list.
    saveNames({ [letter]: '' });
    use(letter);
  };
  const doneNaming = () => {
    // Trimmed first, so outer spaces don't count towards the limit. A press on Done without any
    // typing saves nothing.
    const changed = Object.entries(typed ?? {}).map(([letter, name]) => [
      letter,
      name.trim().slice(0, MAX_NAME),
    ]);
    if (changed.length > 0) saveNames(Object.fromEntries(changed));
    setTyped(undefined);
  };

  const usedLine = (letter: string) => {
    const { last, best } = machineRecords(lifts, key, letter);
    const top = topSet(last);
    // Until the past workouts are known the line is left out, as "Not used before today" could be
    // untrue.
    if (!last || !top) return isKnown ? 'Not used before today' : undefined;
    return dotted(`Last ${setText(top, unit)}`, shortDate(last.date), bestText(best, unit));
  };
  return (
    <SheetBody>
      <View style={styles.top}>
        <View style={styles.words}>
          <Title v="h2">{`Which ${inSentence(exercise.name)}?`}</Title>
          <T v="sub" muted>
            Each one keeps its own numbers.
          </T>
        </View>
        <SheetTextButton
          label={typed ? 'Done' : 'Edit'}
          bold={!!typed}
          onPress={() => (typed ? doneNaming() : setTyped({}))}
        />
      </View>
      {typed ? (
        <Group>
          {letters.map((letter) => (
            <TextRow
              key={letter}
              value={typed[letter] ?? names[letter] ?? ''}
              onChangeText={(name) => setTyped({ ...typed, [letter]: name })}
              placeholder={`Machine ${letter}`}
              aria-label={`Name for machine ${letter}`}
              maxLength={MAX_NAME}
              returnKeyType="done"
            />
          ))}
        </Group>
      ) : (
        <Group>
          {letters.map((letter) => (
            <Row
              key={letter}
              icon="machine"
              label={machineName(prefs, key, letter)}
              sub={usedLine(letter)}
              chevron={false}
              selected={letter === current}
              onPress={() => use(letter)}
              trail={letter === current && <BrovikIcon name="check" size={20} color={light.accent} />}
            />
          ))}
          {next && (
            <Row
              lead={<BrovikIcon name="plus" color={light.accent} />}
              label={<T accent>Add a machine</T>}
              chevron={false}
              onPress={() => add(next)}
            />
          )}
        </Group>
      )}
      <T v="cap" muted>
        Next time Brovik starts you on the one you used last.
      </T>
    </SheetBody>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'flex-start' },
  words: { flex: 1, minWidth: 0 },
});
