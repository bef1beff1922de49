import { expect, test } from 'vitest';
import { groceryNamed } from './groceries';

const holds = (name: string) => {
  const grocery = groceryNamed(name);
  if (!grocery) throw new Error(`No grocery is called ${name}.`);
  return grocery.holds;
};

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
