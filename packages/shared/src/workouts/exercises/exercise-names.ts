import { plainWords } from '../../words';

/** What a word of an exercise name is read as. Other plurals stay as typed. */
export const NAME_SYNONYMS: ReadonlyMap<string, string> = new Map([
  ['db', 'dumbbell'],
  ['dbs', 'dumbbell'],
  ['dumbbells', 'dumbbell'],
  ['bb', 'barbell'],
  ['tricep', 'triceps'],
  ['bicep', 'biceps'],
  ['curls', 'curl'],
  ['raises', 'raise'],
  ['rows', 'row'],
  ['presses', 'press'],
  ['ext', 'extension'],
  ['extensions', 'extension'],
  ['flyes', 'fly'],
  ['flys', 'fly'],
  ['pulldowns', 'pulldown'],
  ['ohp', 'overhead'],
  ['squats', 'squat'],
  ['lunges', 'lunge'],
  ['pushups', 'pushup'],
  ['pullups', 'pullup'],
  ['chinups', 'chinup'],
]);

/** "w" is what is left of "w/". */
const FILLERS = new Set(['', 'the', 'with', 'and', 'w']);

export const plainExerciseName = (name: string): string => plainWords(name.replace(/['’`]/g, ''));

/** The words that count in a name, in their order. */
export function nameTokens(name: string): string[] {
  return plainExerciseName(name)
    .replace(/\b(push|pull|chin) up\b/g, '$1up')
    .split(' ')
    .map((word) => NAME_SYNONYMS.get(word) ?? word)
    .filter((word) => !FILLERS.has(word));
}
