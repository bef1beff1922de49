/*
 * Measures how the cost of the name lookup grows with the text, from two words to thousands; the
 * first call builds the word index, which later calls reuse.
 */
import { bench, describe } from 'vitest';
import { foodKindByWords } from './food-kinds';

describe('the kind of food that a name means', () => {
  bench('a short name', () => {
    foodKindByWords('Scrambled eggs');
  });
  bench('a long name', () => {
    foodKindByWords('Grilled chicken breast with brown rice, steamed broccoli and a little soy sauce');
  });
  bench('a name that means none', () => {
    foodKindByWords('Something that nobody has ever heard of');
  });
  const words = 'word '.repeat(5000);
  bench('a text of 5,000 words', () => {
    foodKindByWords(words);
  });
});
