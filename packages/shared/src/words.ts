/** Lower-case words of letters and digits with single blanks between them. */
export const plainWords = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, ' ')
    .trim();

/** "Tomorrow" for "tomorrow"; the rest stays as it is. */
export const capitalized = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** "app" of one, "apps" and "lunches" of any other number. */
export const nounFor = (count: number, noun: string): string =>
  count === 1 ? noun : `${noun}${noun.endsWith('ch') ? 'es' : 's'}`;

/** "1 app", "2 apps". */
export const counted = (count: number, noun: string): string => `${count} ${nounFor(count, noun)}`;

/** "3 sets · 40 min": what there is of the parts. */
export const dotted = (...parts: readonly (string | number | false | null | undefined)[]): string =>
  parts.filter(Boolean).join(' · ');

/** "Monday, Tuesday and Friday" */
export function joinAnd(texts: readonly string[]): string {
  const last = texts.at(-1) ?? '';
  return texts.length > 1 ? `${texts.slice(0, -1).join(', ')} and ${last}` : last;
}
