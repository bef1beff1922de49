import { FOOD_KINDS, plainText } from '@brovik/shared';

/**
 * What people call foods, and what they mean by it: foods by name or by what is in them, and after "/" words in the
 * names of dishes. The name itself always counts too.
 */
const CALLED = `
meat > beef, pork, lamb, poultry
red meat > beef, pork, lamb
white meat > poultry
ground meat, minced meat, mince, hamburger > ground beef, lean ground beef, ground turkey, ground chicken, ground lamb / burger
processed meat, cold cut, lunch meat, deli meat > bacon, ham, sausage, deli turkey
seafood > fish, shellfish
tuna fish, canned tuna > tuna
smoked fish, lox > smoked salmon
prawn > shrimp
legume, pulse > bean, chickpea, lentil, edamame
bean > bean, refried bean
garbanzo, garbanzo bean > chickpea
soy, soya, soybean > soy
tvp, soy mince, soya mince, soy crumble, textured vegetable protein > textured soy protein
scallion, spring onion > green onion
green pepper, green capsicum > green bell pepper
red pepper, red capsicum > red bell pepper, frozen bell pepper, roasted red pepper
bell pepper, sweet pepper, capsicum > bell pepper, roasted red pepper
hot pepper, chili pepper, chile, chilli, chile pepper > chili
spicy, spicier, hot, heat, hot spice > spicy / buffalo
squash > squash, zucchini
courgette > zucchini
aubergine > eggplant
coriander > cilantro
lettuce, green salad, iceberg > romaine
leafy green, green, dark green > spinach, kale, romaine
sprout > brussels sprout
cauliflower rice > frozen cauliflower rice
sweet corn, sweetcorn, maize > corn
boiled egg, hard boiled egg > / boiled egg, egg toast
oatmeal, porridge, oat > oat / oatmeal, porridge
noodle > noodle, ramen noodle, rice noodle, egg noodle / noodle, ramen
pasta, macaroni, penne, spaghetti > pasta, gnocchi / pasta, bolognese
sandwich > / sandwich, melt, wrap
toast > / toast
nut > nut
dairy > dairy
wheat, gluten > gluten
seed > seed
salad > / salad
soup > / soup, minestrone, ramen
stew > / stew, chili, dal
burger, hamburger patty > / burger, cheeseburger
taco > / taco, tostada
pizza > / pizza
smoothie, shake > / smoothie, shake
omelette > / omelet, frittata
stir fry, stirfry > / stir fry
steak > steak / steak
caper, liver, organ meat, offal >
something special > / steak, salmon with asparagus, teriyaki salmon, garlic shrimp, shrimp taco, risotto, kofta, roast pork, halloumi, eggplant parmesan, seitan roast, fajita
mexican > / taco, burrito, fajita, quesadilla, tostada, southwest
italian > / pasta, spaghetti, gnocchi, risotto, minestrone, caprese, parmesan, pizza
asian > / stir fry, teriyaki, fried rice, ramen, thai, sesame, spring roll, peanut noodle, beef and broccoli, peanut sauce
chinese > / stir fry, fried rice, spring roll, beef and broccoli
japanese > / teriyaki, ramen
thai > / thai, coconut curry, peanut noodle
indian > / curry, masala, dal
greek, mediterranean > / greek, hummus, halloumi, feta, pita, kofta, olive, couscous
`;

const inSingular = (text: string) =>
  plainText(text)
    .replace(/-/g, ' ')
    .split(' ')
    .map((word, at, words) =>
      // French ones are no stir-fry.
      word === 'fries' && words[at - 1] !== 'stir'
        ? word
        : word
            .replace(/ies?$/, 'y')
            .replace(/oes$/, 'o')
            .replace(/(?<!s)s$/, ''),
    )
    .join(' ');

/** The same names are asked for with each week; what users write may not fill the memory. */
const MOST_KNOWN = 2000;
const singulars = new Map<string, string>();

/** "Brussels sprouts" and "brussels sprout" are the same. */
export function singular(text: string): string {
  const answer = singulars.get(text) ?? inSingular(text);
  if (singulars.size < MOST_KNOWN) singulars.set(text, answer);
  return answer;
}

interface Meaning {
  /** Foods, or what is in them. */
  foods: readonly string[];
  /** Words in the names of dishes. */
  dishes: readonly string[];
}

const listed = (text = '') =>
  text
    .split(',')
    .map((name) => singular(name))
    .filter(Boolean);

const meanings = new Map<string, Meaning>(
  CALLED.trim()
    .split('\n')
    .flatMap((line) => {
      const [names, meant = ''] = line.split(' >');
      const [foods, dishes] = ` ${meant}`.split(' / ');
      return listed(names).map((name) => [name, { foods: listed(foods), dishes: listed(dishes) }] as const);
    }),
);

/** "spicy food" */
const NOUN = / (?:food|dish|meal|stuff|thing|recipe|night)$/;
const FILLERS =
  /^(?:the|any|a|an|all|more|some|so much|too much|of|our|my|raw|fresh|plain|other|different|kind of) /;

/** A name as the vocabulary has it. */
function foodName(text: string): string {
  let name = singular(text);
  while (FILLERS.test(name)) name = name.replace(FILLERS, '');
  return name.replace(NOUN, '');
}

/** What somebody means who names a food or a dish. */
export function meaningOf(text: string): Meaning {
  const name = foodName(text);
  const meant = meanings.get(name);
  return { foods: [name, ...(meant?.foods ?? [])], dishes: [name, ...(meant?.dishes ?? [])] };
}

const kinds = new Set(FOOD_KINDS.flatMap(({ phrases }) => phrases.map(singular)));

/** Foods that no dish here uses are known too: nobody need say twice that they don't eat oysters. */
export const isFoodName = (text: string): boolean => {
  const name = foodName(text);
  return meanings.has(name) || kinds.has(name);
};
