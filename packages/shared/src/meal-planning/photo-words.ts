const MAX_LENGTH = 60;

/** The words to look a photo up by: letters only, without what stands in parentheses. */
export const mealPhotoWords = (text: string): string =>
  text
    .toLowerCase()
    .replace(/\([^)]*\)/g, ' ')
    .replace(/[^a-z\s'-]/g, ' ')
    .replace(/\s+/g, ' ')
    .trim()
    .slice(0, MAX_LENGTH);

/**
 * Makes a function that takes words such as "fresh" or "low sodium" out of a food's photo words,
 * unless nothing would be left. A hyphen may join the parts: "low-sodium".
 */
export function wordRemover(words: readonly string[]): (photoWords: string) => string {
  const pattern = words.map((word) => word.replaceAll(' ', '[ -]')).join('|');
  const unwanted = new RegExp(`(?:^| )(?:${pattern})(?= |$)`, 'g');
  return (photoWords) => photoWords.replace(unwanted, '').trim() || photoWords;
}
