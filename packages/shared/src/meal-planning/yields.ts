import { plainWords } from '../words';
import { cookUnit } from './cook-units';
import type { Meal, MealIngredient } from './plan-records';

/** What becomes of a food's weight in the kitchen. */
export interface Yield {
  /** Cooked weight over raw weight; 0 for water, which cooks in. */
  factor: number;
  /** Absent when the weight stays. */
  how?: 'drained' | 'cooked' | 'roasted' | 'squeezed';
}

interface YieldRule extends Yield {
  /** The food's name has one of these words or phrases … */
  named: RegExp;
  /** … and none of these. */
  not?: RegExp;
  /** Instead, when the steps roast it, or when it was bought frozen. */
  roasted?: Yield;
  frozen?: Yield;
}

/** Whole words and phrases of a plain text. */
const words = (...phrases: string[]) => new RegExp(`(?:^| )(?:${phrases.join('|')})(?= |$)`);

/** Both a word of the one list and one of the other. */
const both = (one: string, other: string) =>
  new RegExp(`^(?=.*(?:^| )(?:${one})(?: |$))(?=.*(?:^| )(?:${other})(?: |$))`);

const WATER = /^(?:(?:cold|hot|warm|boiling|ice) )?water$/;
const READY = words(
  'cooked|precooked|pre cooked|microwave|instant|ready',
  'canned tuna|canned chicken|canned salmon|rotisserie|deli|jerky|smoked salmon',
);
/** Named after a food that it no longer is: "pasta sauce", "rice vinegar". */
const MADE_FROM = words('sauces?|vinegar|wine|soup|flour|powder|seasoning|rice paper|rice cakes?');
const CANNED = words('canned|can');
const WITH_LIQUID = /\bwith their liquid\b/;
const PULSES = words('beans?|chickpeas?|garbanzo|lentils?');

/** What is eaten raw, too: then it keeps its weight. */
const VEGETABLES: readonly YieldRule[] = [
  { named: words('spinach'), factor: 0.35, how: 'cooked', frozen: { factor: 0.55, how: 'squeezed' } },
  {
    named: words('kale|collards?|chard|mustard greens'),
    factor: 0.6,
    how: 'cooked',
    frozen: { factor: 0.6, how: 'squeezed' },
  },
  { named: words('mushrooms?'), factor: 0.6, how: 'cooked' },
  { named: words('onions?'), factor: 0.75, how: 'cooked' },
  {
    named: words('zucchini|squash|eggplant|peppers?'),
    factor: 0.8,
    how: 'cooked',
    roasted: { factor: 0.8, how: 'roasted' },
  },
  {
    named: words(
      'broccoli|cauliflower|green beans|brussels sprouts|asparagus|carrots?|mixed vegetables',
      'stir fry vegetables|peas|corn|cabbage|bok choy',
    ),
    factor: 0.95,
    how: 'cooked',
    roasted: { factor: 0.8, how: 'roasted' },
    frozen: { factor: 0.9, how: 'cooked' },
  },
];

/** The first that fits holds. */
const RULES: readonly YieldRule[] = [
  { named: words('rice'), not: words('cauliflower|noodles'), factor: 3, how: 'cooked' },
  { named: words('quinoa'), factor: 2.8, how: 'cooked' },
  {
    named: words(
      'pasta|spaghetti|penne|macaroni|rotini|fusilli|linguine|fettuccine',
      'noodles?|orzo|farfalle|rigatoni',
    ),
    not: words('squash'),
    factor: 2.25,
    how: 'cooked',
  },
  { named: words('couscous|farro|bulgur'), factor: 2.6, how: 'cooked' },
  { named: words('barley'), factor: 3, how: 'cooked' },
  { named: words('lentils?'), factor: 2.5, how: 'cooked' },
  { named: both('dried|dry', 'beans?|chickpeas?'), factor: 2.4, how: 'cooked' },
  { named: words('textured soy protein'), factor: 3, how: 'cooked' },
  { named: words('turkey bacon'), factor: 0.6, how: 'cooked' },
  { named: words('bacon'), factor: 0.35, how: 'cooked' },
  { named: words('sausage'), factor: 0.85, how: 'cooked' },
  {
    named: words('salmon|cod|tilapia|halibut|trout|mahi|fish|tuna steak|swordfish|haddock|pollock'),
    factor: 0.8,
    how: 'cooked',
  },
  { named: words('shrimp|prawns?|scallops?'), factor: 0.85, how: 'cooked' },
  { named: both('ground', 'turkey|beef|chicken|pork|bison|lamb|sirloin|chuck'), factor: 0.75, how: 'cooked' },
  {
    named: both('chicken|turkey', 'breasts?|thighs?|tenders?|tenderloins?|drumsticks?|wings?|cutlets?'),
    factor: 0.75,
    how: 'cooked',
  },
  {
    named: words(
      'steak|sirloin|flank|chuck|brisket|pork chops?|pork loin|pork tenderloin|pork shoulder|stew (?:meat|beef)',
    ),
    factor: 0.72,
    how: 'cooked',
  },
  { named: words('tofu'), factor: 1, roasted: { factor: 0.85, how: 'cooked' } },
  { named: words('potato(?:es)?|yams?'), factor: 1, roasted: { factor: 0.75, how: 'roasted' } },
  ...VEGETABLES,
];

const ROASTING = /\b(?:roast|bake|baking|oven|air[- ]?fr)/i;

const HEATING =
  /\b(?:cook|fr(?:y|ied)|sear|saut|brown|simmer|boil|soft|steam|wilt|hot\b|heat|warm|grill|crisp|melt|scrambl|tender|microwave|pan\b|pot\b|skillet)/i;

/** The steps that name the food. */
function stepsWith(name: string, steps: Meal['steps']): Meal['steps'] {
  const noun = name.slice(name.lastIndexOf(' ') + 1);
  return steps.filter(({ text }) => plainWords(text).includes(noun));
}

/** Whether one of them, or one for all "vegetables", puts it into the oven or the air fryer. */
const isRoasted = (name: string, steps: Meal['steps']): boolean =>
  [...stepsWith(name, steps), ...stepsWith('vegetables', steps)].some(({ text }) => ROASTING.test(text));

/** What is done with the food on a plate says nothing about it in its container. */
const beforeEating = (text: string) => text.replace(/\bWhen you eat\b.*/s, '');

/** Whether it comes on the plate only: a topping is in no container. */
export function isAddedWhenEaten({ name }: Pick<MealIngredient, 'name'>, steps: Meal['steps']): boolean {
  const stem = plainWords(name).replace(/s$/, '');
  const cooking = steps.map(({ text }) => ({ text: beforeEating(text) }));
  return stepsWith(stem, steps).length > 0 && stepsWith(stem, cooking).length === 0;
}

function isLeftRaw(name: string, steps: Meal['steps']): boolean {
  const own = stepsWith(name.replace(/s$/, ''), steps);
  return (
    own.length > 0 &&
    ![...own, ...stepsWith('vegetables', steps)]
      .map(({ text }) => beforeEating(text))
      .some((text) => ROASTING.test(text) || HEATING.test(text))
  );
}

export function foodYield(
  food: Pick<MealIngredient, 'name' | 'unit' | 'photoQuery'>,
  steps: Meal['steps'],
): Yield {
  const name = plainWords(food.name);
  const names = plainWords(`${food.name} ${food.photoQuery ?? ''}`);
  if (WATER.test(name)) return { factor: 0 };
  if (READY.test(names) || MADE_FROM.test(name)) return { factor: 1 };
  if (CANNED.test(names) || cookUnit(food.unit) === 'can') {
    const isWhole = stepsWith(name, steps).some(({ text }) => WITH_LIQUID.test(text));
    return PULSES.test(names) && !isWhole ? { factor: 0.62, how: 'drained' } : { factor: 1 };
  }
  const rule = RULES.find(({ named, not }) => named.test(names) && !not?.test(names));
  if (!rule) return { factor: 1 };
  if (VEGETABLES.includes(rule) && isLeftRaw(name, steps)) return { factor: 1 };
  if (rule.roasted && isRoasted(name, steps)) return rule.roasted;
  return (name.startsWith('frozen ') && rule.frozen) || rule;
}
