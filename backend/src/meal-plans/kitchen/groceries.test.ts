/*
 * Checks the parsed groceries through the exported lookups, so a bad table row, a wrong food
 * reference or a failed conversion all surface here.
 */
import { expect, test } from 'vitest';
import { gramsPer, groceryNamed } from './groceries';

const known = (name: string) => {
  const grocery = groceryNamed(name);
  // Throwing stops a renamed grocery from passing as undefined into the checks below.
  if (!grocery) throw new Error(`No grocery is called ${name}.`);
  return grocery;
};
const holds = (name: string) => known(name).holds;

test.each(['White rice', 'Pasta', 'Couscous', 'Quinoa', 'Rolled oats', 'Dried lentils'])(
  '%s counts as dry: no more than a fifth of it is water',
  (name) => {
    const { proteinG, carbsG, fatG } = holds(name);
    expect(proteinG + carbsG + fatG).toBeGreaterThan(80);
  },
);

test.each(['Black beans', 'Kidney beans', 'White beans', 'Chickpeas', 'Diced tomatoes', 'Crushed tomatoes'])(
  'a can of %s brings its salt',
  (name) => {
    expect(holds(name).sodiumMg).toBeGreaterThan(100);
  },
);

test.each(['Cumin', 'Curry powder', 'Smoked paprika', 'Cinnamon', 'Brown sugar', 'Honey', 'Soy sauce'])(
  'three teaspoons of %s are a tablespoon',
  (name) => {
    // A missing tablespoon gives 0 and a missing teaspoon divides by 1, so neither lands near 3 by
    // accident.
    const spoons = (gramsPer(known(name), 'tbsp') ?? 0) / (gramsPer(known(name), 'tsp') ?? 1);
    // The slack allows for rounded measures: smoked paprika has 7 g and 2.3 g, about 3.04.
    expect(Math.abs(spoons - 3)).toBeLessThan(0.05);
  },
);
