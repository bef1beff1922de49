import { expect, test } from 'vitest';
import { readWishes, type Wishes } from './wishes';

test.each<[string, Partial<Wishes>]>([
  ['No mushrooms or olives this week, please', { without: ['mushrooms', 'olives'], more: [] }],
  ['nothing with coconut', { without: ['coconut'], more: [] }],
  ['Too much chicken, more fish', { without: ['chicken'], more: ['fish'] }],
  ['no spicy food', { without: ['spicy'] }],
  ['more protein', { more: [], goals: ['high_protein'] }],
  ['no red meat on Friday', { diets: ['no_beef', 'no_pork', 'no_lamb'], days: [4] }],
])('"%s"', (text, wishes) => {
  expect(readWishes(text)).toMatchObject(wishes);
});
