/*
 * Works out which foods and dishes somebody means by what they typed, such as "no prawns" or "nuts
 * and dairy". The table is parsed once, when the module loads, into a map from singular names to
 * their foods and dish words. Typed text is split into names unless it is one known name, then put
 * into the singular and freed of filler words before it is looked up. Both sides must go through
 * the same singular form, or they no longer meet. The cache of singulars has to be declared before
 * the map that is built with it.
 */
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
seafood, sea food > fish, shellfish
shell fish > shellfish
white fish > cod, tilapia
tuna fish, canned tuna > tuna
smoked fish, lox > smoked salmon
prawn > shrimp
legume, pulse > bean, chickpea, lentil, edamame
bean > bean, refried bean
garbanzo, garbanzo bean > chickpea
soy, soya, soybean > soy
soy sauce, tamari > soy sauce, tamari
tvp, soy mince, soya mince, soy crumble, textured vegetable protein > textured soy protein
scallion, spring onion > green onion
green pepper, green capsicum > green bell pepper
red pepper, red capsicum > red bell pepper, frozen bell pepper, roasted red pepper
bell pepper, sweet pepper, capsicum > bell pepper, roasted red pepper
hot pepper, chili pepper, chile, chilli, chile pepper > chili
spicy, spicey, spicier, hot, heat, hot spice > spicy
squash > squash, zucchini
courgette > zucchini
french bean, string bean, haricot vert > green bean
chick pea > chickpea
edamame bean > edamame
kiwi fruit, kiwifruit > kiwi
avo > avocado
pepita > pumpkin seed
sultana > raisin
pb > peanut butter
nut butter > peanut butter, almond butter
hamburger meat > ground beef
grilled chicken, baked chicken, roast chicken, shredded chicken > chicken
sliced turkey, lunchmeat > deli turkey
sausage link, sausage patty, breakfast sausage > sausage
albacore, tuna in water, tuna in oil > tuna
steamed rice, jasmine rice, basmati rice > white rice
corn chip > tortilla chip
cheese stick > string cheese
chocolate chip, chocolate bar > dark chocolate
jalapeno, serrano, habanero, poblano > chili
houmous > hummus
dijon > dijon mustard
marinara, tomato sauce, pasta sauce, spaghetti sauce > marinara sauce
bbq sauce > barbecue sauce
pita bread > pita
sourdough > sourdough bread
sirloin > sirloin steak
chicken leg > chicken drumstick
aubergine > eggplant
coriander > cilantro
lettuce, green salad, iceberg > romaine
vegetable, veggie, veg > broccoli, cauliflower, green bean, asparagus, brussels sprout, spinach, kale, cabbage, zucchini, eggplant, butternut squash, spaghetti squash / vegetable, veggie, salad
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
nut, tree nut > nut
dairy, lactose, milk product, cow's milk > dairy
plant milk, nut milk > almond milk
yoghurt > yogurt
mozzarella cheese > mozzarella
parmesan cheese, parmigiano > parmesan
feta cheese > feta
whey, protein powder > whey protein
egg white, egg yolk > egg
mayo > mayonnaise
wheat, gluten > gluten
seed > seed
sesame seed, tahini > sesame
salad > / salad
soup > / soup, minestrone, ramen
stew > / stew, chili, dal
pot roast > / beef and vegetable stew
meat loaf > / meatloaf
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

/**
 * Rough rules, word by word, so the result is a key for comparing and no text to show: "tomatoes"
 * gives "tomato" and "berries" gives "berry", but "smoothie" and "smoothies" both give "smoothy",
 * and "hummus" gives "hummu". That does no harm while the other side of a comparison went through
 * here too. A word in "ss" keeps its ending.
 */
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
/**
 * Nothing is ever thrown out: the names of the vocabulary go in while the module loads, and once
 * the limit is reached, new texts are worked out again on each call.
 */
const singulars = new Map<string, string>();

/** "Brussels sprouts" and "brussels sprout" are the same. */
export function singular(text: string): string {
  const answer = singulars.get(text) ?? inSingular(text);
  if (singulars.size < MOST_KNOWN) singulars.set(text, answer);
  return answer;
}

/**
 * Both lists hold singular forms, so what is matched against them must have gone through
 * `singular` too.
 */
interface Meaning {
  /** Foods, or what is in them. */
  foods: readonly string[];
  /** Words in the names of dishes. */
  dishes: readonly string[];
}

/**
 * Without a text the answer is an empty list: the empty default splits into one empty name, which
 * the filter drops.
 */
const listed = (text = '') =>
  text
    .split(',')
    .map((name) => singular(name))
    .filter(Boolean);

/**
 * A name that stands on two lines keeps only the later meaning; they are not merged. One with
 * nothing after ">", such as "offal", still gets an entry with two empty lists and so counts as a
 * known food.
 */
const meanings = new Map<string, Meaning>(
  CALLED.trim()
    .split('\n')
    .flatMap((line) => {
      // The spaces belong to the separators " >" and " / ". "mince > ground beef / burger" would
      // give the food "ground beef" and the dish word "burger"; "taco > / taco, tostada" gives no
      // foods and two dish words.
      const [names, meant = ''] = line.split(' >');
      const [foods, dishes] = ` ${meant}`.split(' / ');
      return listed(names).map((name) => [name, { foods: listed(foods), dishes: listed(dishes) }] as const);
    }),
);

/** "spicy food", "nut allergy" */
const NOUN = / (?:food|dish|meal|stuff|thing|recipe|night|product|allergy)$/;
/**
 * "Too much" must stand before "too", or "too much salt" would end as "much salt". As "no" and
 * "not" go too, "no nuts" and "nuts" give the same name: whether somebody wants a food or avoids
 * it has to be known elsewhere.
 */
const FILLERS =
  /^(?:the|any|a|an|all|more|some|so much|too much|too|very|of|our|my|raw|fresh|plain|other|different|kind of|no|not|i hate|i don't (?:like|eat)|i can't (?:eat|have)|allergic to|allergy to|anything with) /;

/** A name as the vocabulary has it. */
function foodName(text: string): string {
  let name = singular(text);
  // One filler goes each round: "not any raw onion", "any raw onion", "raw onion", "onion". A
  // filler that stands alone stays, since the pattern wants a space after it.
  while (FILLERS.test(name)) name = name.replace(FILLERS, '');
  // "Sea food" is in the vocabulary and stays whole, while "spicy food" is not and becomes
  // "spicy".
  return meanings.has(name) ? name : name.replace(NOUN, '');
}

/**
 * These phrases only make a name known to `isFoodName`. For one that the vocabulary lacks,
 * `meaningOf` answers with just the name.
 */
const kinds = new Set(FOOD_KINDS.flatMap(({ phrases }) => phrases.map(singular)));

/** Foods that no dish here uses are known too: nobody need say twice that they don't eat oysters. */
export const isFoodName = (text: string): boolean => {
  const name = foodName(text);
  return meanings.has(name) || kinds.has(name);
};

/** "Peanuts and cashews" are two, "mac and cheese" is one. */
export const namesIn = (text: string): string[] =>
  isFoodName(text)
    ? [text]
    : text
        .replaceAll('’', "'")
        .split(/\s*(?:[,/&]|\b(?:and|or)\b)\s*/i)
        .filter(Boolean);

/** What somebody means who names a food or a dish, or several. */
export function meaningOf(text: string): Meaning {
  // The name comes first in both lists, and an unknown one means only itself. For "prawns and
  // mince" the dish words are prawn, mince and burger. Meanings are not followed further: "legume"
  // leads to "bean", but not on to "refried bean". Doubles stay in: "beans" gives "bean" twice.
  const names = namesIn(text).map(foodName);
  const meant = (of: keyof Meaning) => names.flatMap((name) => [name, ...(meanings.get(name)?.[of] ?? [])]);
  return { foods: meant('foods'), dishes: meant('dishes') };
}
