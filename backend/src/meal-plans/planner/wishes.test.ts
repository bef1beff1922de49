/*
 * Pins down how a wish typed in plain words is read before the planner acts on it. A text is cut
 * into separate wishes by wishesApart, readWish turns a piece into a Wishes record, and
 * isUnderstood tells whether that record asks for something that can be acted on. The last table
 * tests wants, the predicate with which the planner picks dishes for such a record. The rows share
 * no state, so their order is free, and a row added to a table is a test of its own.
 */
import { expect, test } from 'vitest';
import { readWish, wishesApart } from './read-wishes';
import { isUnderstood, type Wishes, wants } from './wishes';

// Days count from Monday as 0, so Friday is [4] and the weekend [5, 6]. A row lists only the
// fields that it is about. Several rows depend on the rewriting in PLAINER: "not enough chicken"
// becomes "more chicken" and so lands in more, "cant" becomes "can't" and so still forbids, and
// "because my sister visits" is cut off before its words could count as unknown. Less and without
// stay apart, since less of a food must not ban it.
test.each<[string, Partial<Wishes>]>([
  ['No mushrooms or olives this week, please', { without: ['mushrooms', 'olives'], more: [] }],
  ['nothing with coconut', { without: ['coconut'], more: [] }],
  ['Too much chicken, more fish', { less: ['chicken'], more: ['fish'] }],
  ['no spicy food', { without: ['spicy'], more: [] }],
  ['more protein', { more: [], goals: ['high_protein'] }],
  ['no red meat on Friday', { without: ['red meat'], days: [4] }],
  ['Swap Monday dinner for soup', { without: [], more: ['soup'], days: [0], slots: ['dinner'] }],
  ['I want steak', { more: ['steak'], without: [] }],
  ["I don't like steak, and no scallions", { more: [], without: ['steak', 'scallions'] }],
  ['Mexican night on Tuesday', { more: ['mexican'], days: [1], slots: ['dinner'] }],
  ['tacos instead of chicken', { more: ['tacos'], without: ['chicken'] }],
  ['no beef or pork, chicken instead', { more: ['chicken'], without: ['beef', 'pork'] }],
  ["I don't have time on Wednesday", { quicker: true, days: [2] }],
  ["no soup, it's too hot outside", { without: ['soup'], more: [] }],
  ['Something special on Saturday', { more: ['something special'], days: [5], slots: ['lunch', 'dinner'] }],
  ['My parents come on Sunday, make something nice', { more: ['something special'], days: [6] }],
  ['more vegetables', { more: ['vegetables'], goals: [] }],
  ['extra veggies, please', { more: ['veggies'] }],
  ['no vegetables, please', { without: ['vegetables'], goals: [] }],
  ['burgers and fries on Friday', { more: ['burgers'], unknown: ['fries'], days: [4] }],
  ['two stir-fries', { more: ['stir fries'] }],
  ['I’m bored of chicken', { without: ['chicken'], more: [] }],
  ['We have guests on Saturday, something fancy', { more: ['something special'], days: [5] }],
  ['no beef, can we have fish', { without: ['beef'], more: ['fish'] }],
  ['We had pasta already, something else', { without: ['pasta'], more: [] }],
  ['pizza at the weekend', { more: ['pizza'], days: [5, 6] }],
  ['something quick on weeknights', { quicker: true, days: [0, 1, 2, 3, 4], slots: ['dinner'] }],
  ['nothing fried, nothing fancy', { without: ['fried'], more: [], quicker: true }],
  ['steak for our anniversary', { more: ['steak'] }],
  ["My son can't have peanuts, and he didn't like the chili", { without: ['peanuts', 'chili'], more: [] }],
  ['less meat, more fish', { less: ['meat'], more: ['fish'], goals: [] }],
  ['no pork for religious reasons', { without: ['pork'], more: [] }],
  ['less rice because my sister visits', { less: ['rice'], unknown: [] }],
  ["please don't put mushrooms in anything", { without: ['mushrooms'], more: [] }],
  ["I'd rather have fish than chicken", { without: ['chicken'], more: ['fish'] }],
  ['we dont want beef, and my wife cant have nuts', { without: ['beef', 'nuts'], more: [] }],
  ['lets have fish on Friday', { more: ['fish'], days: [4] }],
  ['pot roast on Sunday, not spicey', { more: ['pot roast'], without: ['spicey'], days: [6] }],
  ['my kids hate broccoli', { without: ['broccoli'], goals: [] }],
  ["My husband can't stand seitan", { without: ['seitan'], more: [] }],
  ['I want a big pancake breakfast on Sunday', { more: ['pancake'], days: [6], slots: ['breakfast'] }],
  ['Can we get rid of the tofu on Wednesday?', { without: ['tofu'], more: [], days: [2] }],
  ['change the pasta', { without: ['pasta'], more: [] }],
  ['salmon twice a week', { more: ['salmon'], count: 2 }],
  ["I don't want any more fish", { without: ['fish'], more: [] }],
  ['not enough chicken', { more: ['chicken'], without: [] }],
  ["I've had enough salmon", { less: ['salmon'], more: [] }],
  ['nobody likes lentils', { without: ['lentils'], more: [] }],
  ["The kids don't like lentils either", { without: ['lentils'], more: [] }],
  ['no lentils as well', { without: ['lentils'], more: [] }],
  ['a friend with a nut allergy comes on Sunday', { without: ['nut'], more: [], days: [6] }],
  ['instead of turkey could it be chicken', { without: ['turkey'], more: ['chicken'] }],
  ['instead of rice use cauliflower', { without: ['rice'], more: ['cauliflower'] }],
  ['we no longer eat pork', { without: ['pork'], more: [] }],
  ['no beef the whole week', { without: ['beef'], more: [] }],
  ['no dairy for the rest of the week', { without: ['dairy'], more: [] }],
  ['neither of us likes olives', { without: ['olives'], more: [] }],
  ['as little meat as possible', { less: ['meat'], more: [] }],
  ['take out the shrimp and put in chicken', { without: ['shrimp'], more: ['chicken'] }],
  ['no meat from Monday to Thursday', { without: ['meat'], days: [0, 1, 2, 3] }],
  ['no nuts for my kids', { without: ['nuts'], goals: [] }],
  ['pizza Fri', { more: ['pizza'], days: [4], often: false }],
])('"%s"', (text, wishes) => {
  // The default comes before the spread, so a row has to name its unknown words to be allowed
  // them, as "fries" does. Fields that a row omits go unchecked, but a listed array must match in
  // full and in order: more: [] proves that no food was wished for by mistake.
  expect(readWish(text)).toMatchObject({ unknown: [], ...wishes });
});

// A day or a filler word around an unknown food doesn't make the wish understood. "burgers and
// fries" above differs, because there one of the two foods is known.
test.each([
  ['lobster on Friday', ['lobster']],
  ['something with blorp', ['blorp']],
  ['qwertz', ['qwertz']],
])('"%s" has nothing that a dish could meet', (text, unknown) => {
  const wishes = readWish(text);
  expect(wishes).toMatchObject({ unknown, more: [] });
  expect(isUnderstood(wishes)).toBe(false);
});

// These hold words that also occur in simple wishes, along with a limit, a question or a remark
// that changes the meaning. Acting on the simple half would do the wrong thing: "chicken only once
// a week" is not a wish for more chicken. "only" and "once" are both among the patterns in
// LIMITED.
test.each([
  'the same breakfast every day',
  "I don't want chicken every day",
  'chicken only once a week',
  'move the pizza to Friday',
  'keep the salmon but change the rest',
  'swap Tuesday and Thursday',
  'the curry on Thursday sounds awful',
  'we need more food on Saturday',
  "I don't want to cook on Friday",
  'can I freeze the chili?',
  'bananas are too sweet',
  'two days without meat',
  'two vegetarian dinners',
  'everything is fine except Tuesday',
  'it looks great, thank you',
  "don't change anything",
  "I don't hate fish",
  "I'm not vegetarian anymore",
  'meatless days are fine',
  'if fish is cheap add salmon',
  'less protein',
  'no chicken until they visit',
  'tomatoes give me a rash',
  'salmon is too expensive',
  'chicken again?',
  'no onions in the salad',
  'no fried chicken',
  'no repeats of the curry',
  'no spaghetti without meatballs',
  'remove the lentils but not the chickpeas',
  'lentils out',
  'olives? hell no',
  'everything but fish',
  'I love pasta but not on Monday',
  'soup for dinner instead of lunch',
  'Tuesday tacos Thursday pizza',
  'there are mushrooms on Tuesday',
  'why is there no pork',
  'is there pork in the stew?',
])('"%s" asks for what nothing here can do', (text) => {
  // The text is cut first, because one piece of a refused sentence could pass by itself. Not one
  // piece may be understood; a text that yields no pieces passes too.
  expect(wishesApart(text).map(readWish).some(isUnderstood)).toBe(false);
});

// A wish needs no food to be understood: a day, a meal, variety, cost or time is enough. "Less
// prep time" matches QUICKER.
test.each([
  'A different dinner',
  'Change Tuesday',
  'another breakfast on Monday please',
  'More variety across the week',
  'Make it cheaper',
  'Less prep time',
])('"%s" is understood', (text) => {
  // Words such as "variety" or "prep" must not end up as unknown, nor as foods.
  expect(readWish(text)).toMatchObject({ unknown: [], more: [], without: [], away: false });
  expect(isUnderstood(readWish(text))).toBe(true);
});

// A record has one list of days for all its foods, so "fish on Monday and pizza on Friday" must be
// cut, or both foods would go with both days. A list under one "no" stays whole and shares its
// day, as in "no turkey, ham, or bacon on Monday".
test.each([
  ['fish on Monday and pizza on Friday', 2],
  ['No beef this week, soup on Wednesday', 2],
  ['change Monday to fish and Friday to pizza', 2],
  ['lobster on Monday and pizza on Friday', 2],
  ['No ham, and pizza on Friday', 2],
  ['no bacon, tacos on Monday', 2],
  ['no beef on Monday and Tuesday', 1],
  ['burgers and fries on Friday', 1],
  ['quicker dinners, I have no time this week', 1],
  ['make dinners cheaper and faster', 1],
  ['no tomatoes, mushrooms, and onions on Friday', 1],
  ['no cheese, or milk on Monday', 1],
  ['no wraps on Friday, Saturday or Sunday', 1],
  ['no mushrooms, olives this week', 1],
  ["swap Monday's beef and Tuesday's chicken for tofu", 1],
  ['Burgers and salad on Saturday', 1],
  ['fish on Friday, less cheese', 2],
  ['On Friday no meat, more vegetables', 1],
  ['no turkey, ham, or bacon on Monday', 1],
  ['My parents come on Sunday, make something nice', 1],
  ['no fish on Friday but salmon on Sunday', 2],
  ['quick, cheap lunches', 1],
  ['I want chicken on Monday, not beef', 1],
  ['keep the salmon, no beef', 2],
  ['no milk, cheese is ok', 2],
  ['the lunches look great but the dinners are boring', 2],
  ['nothing on Friday, fish on Saturday', 2],
])('"%s" is as many wishes: %i', (text, count) => {
  expect(wishesApart(text)).toHaveLength(count);
  // Commas, spaces and joining words stay with the pieces, so that nothing said is lost or moved.
  expect(wishesApart(text).join('')).toBe(text);
});

test.each([
  ['no nuts, my son is allergic', ['no nuts, ']],
  ["I'm pregnant, no tuna", ['no tuna']],
  ['no beef, money is tight, and pizza on Friday', ['no beef, ', 'pizza on Friday']],
  ['no fish, I want lobster', ['no fish, ', 'I want lobster']],
  ['I work late', ['I work late']],
])('"%s" tells no reason as a wish', (text, wishes) => {
  expect(wishesApart(text)).toEqual(wishes);
});

// Spicy is met by kinds of dishes, not by the word itself: curry and chili count, salsa doesn't.
test.each([
  ['spicy', 'Chicken coconut curry', true],
  ['spicy', 'Turkey and black bean chili', true],
  ['spicy', 'Cheesy salsa chicken', false],
  ['garlic', 'Buffalo chicken pot', false],
])('a wish for %s is met by %s: %s', (food, name, isMet) => {
  // With no goals on either side, the name alone decides.
  expect(wants({ more: [food], goals: [] })({ name, goals: [] })).toBe(isMet);
});
