import type { FuelFood } from '@brovik/shared';

/** A line for each product: barcode, name, brand, serving and grams, then for 100 g calories, protein, carbs, fat, fiber, sugar, sodium. */
const PRODUCTS = `
2000000000015 | Protein bar, chocolate | Northfield | 1 bar = 60 | 367 33.3 38.3 12 10 3.3 330
2000000000022 | Greek yogurt, vanilla | Harbor Dairy | 1 cup (150 g) = 150 | 73 8.7 9.3 0.2 0 8.7 33
2000000000039 | Oat granola with honey | Northfield | ½ cup = 55 | 436 9.1 65.5 14.5 7.3 20 150
2000000000046 | Sparkling lemon water | Harbor | 1 can = 330 | 0 0 0 0 0 0 5
2000000000053 | Peanut butter, crunchy | Millstone | 2 tbsp = 32 | 594 25 21.9 50 6.3 9.4 390
`;

const withoutZeros = (code: string) => code.replace(/^0+/, '');

const products = new Map(
  PRODUCTS.trim()
    .split('\n')
    .map((line): [string, FuelFood] => {
      const [code = '', name = '', brand = '', serving = '', figures = ''] = line.split(' | ');
      const [label = '', grams = ''] = serving.split(' = ');
      const [kcal = 0, proteinG = 0, carbsG = 0, fatG = 0, fiberG, sugarG, sodiumMg] = figures
        .split(' ')
        .map(Number);
      return [
        withoutZeros(code),
        {
          key: `off:${code}`,
          source: 'off',
          name,
          brand,
          per100g: { kcal, proteinG, carbsG, fatG, fiberG, sugarG, sodiumMg },
          servings: [
            { label, grams: Number(grams) },
            { label: '100 g', grams: 100 },
          ],
        },
      ];
    }),
);

export const PACKAGED: readonly FuelFood[] = [...products.values()];

/** The product with this barcode. Scanners write the same code with more or fewer zeros before it. */
export const foodWithBarcode = (code: string): FuelFood | undefined => products.get(withoutZeros(code));
