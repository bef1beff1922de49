/** The name up to its first blank. */
export const firstWord = (name: string): string => name.split(' ')[0] || name;

/** What to call somebody in a sentence. A name that is a handle stays whole. */
export const firstName = (name: string): string => (name.startsWith('@') ? name : firstWord(name));

/** "Ana", "Ana and Bo", "Ana, Bo and Cem". */
export const namesTogether = (names: readonly string[]): string =>
  [names.slice(0, -1).join(', '), ...names.slice(-1)].filter(Boolean).join(' and ');
