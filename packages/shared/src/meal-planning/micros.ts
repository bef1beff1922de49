/*
 * Defines the tracked micronutrients in one table and derives the key type, the key list and the
 * schema from it. The helpers that scale, sum and test records walk that same key list, so a new
 * table row reaches all of them. They pass over undefined amounts, which keeps unknown apart from
 * zero.
 */
import * as z from 'zod';
import { roundTo } from '../numbers';

/**
 * The `const` type parameter keeps each key a literal, which `MicroKey` depends on. `dv` and
 * `limit` are left off the object when not given, rather than set to undefined.
 */
const micro = <const Key extends string>(
  key: Key,
  label: string,
  unit: 'g' | 'mg' | 'mcg',
  dv?: number,
  limit?: true,
): Micro<Key> => ({ key, label, unit, ...(dv !== undefined && { dv }), ...(limit && { limit }) });

export interface Micro<Key extends string = MicroKey> {
  key: Key;
  label: string;
  unit: 'g' | 'mg' | 'mcg';
  /** The daily value, in `unit`. */
  dv?: number;
  /** The daily value is an upper bound rather than a goal. */
  limit?: true;
}

export const MICROS = [
  micro('fiberG', 'Fiber', 'g', 28),
  micro('sugarG', 'Sugar', 'g'),
  micro('sodiumMg', 'Sodium', 'mg', 2300, true),
  micro('potassiumMg', 'Potassium', 'mg', 4700),
  micro('calciumMg', 'Calcium', 'mg', 1300),
  micro('ironMg', 'Iron', 'mg', 18),
  micro('magnesiumMg', 'Magnesium', 'mg', 420),
  micro('zincMg', 'Zinc', 'mg', 11),
  micro('vitaminAMcg', 'Vitamin A', 'mcg', 900),
  micro('vitaminCMg', 'Vitamin C', 'mg', 90),
  micro('vitaminDMcg', 'Vitamin D', 'mcg', 20),
  micro('vitaminB12Mcg', 'Vitamin B12', 'mcg', 2.4),
];

export type MicroKey = (typeof MICROS)[number]['key'];
export const MICRO_KEYS: readonly MicroKey[] = MICROS.map(({ key }) => key);

const amount = z.number().min(0).optional();

/** An absent micronutrient is one whose amount is not known, never none. */
export const FuelMicrosSchema = z.object(
  Object.fromEntries(MICRO_KEYS.map((key) => [key, amount])) as Record<MicroKey, typeof amount>,
);
export type FuelMicros = z.infer<typeof FuelMicrosSchema>;

/**
 * A known zero counts: `{ ironMg: 0 }` gives true, `{}` gives false.
 */
export const hasMicros = (record: FuelMicros): boolean => MICRO_KEYS.some((key) => record[key] !== undefined);

export function scaleMicros(source: FuelMicros, factor: number): FuelMicros {
  const scaled: FuelMicros = {};
  for (const key of MICRO_KEYS) {
    const value = source[key];
    if (value !== undefined) scaled[key] = roundTo(value * factor, 2);
  }
  return scaled;
}

export function sumMicros(records: readonly FuelMicros[]): FuelMicros {
  const sum: FuelMicros = {};
  for (const record of records) {
    for (const key of MICRO_KEYS) {
      const value = record[key];
      // A key appears in the sum once one record knows it, so the total may cover only some of the
      // records.
      if (value !== undefined) sum[key] = roundTo((sum[key] ?? 0) + value, 2);
    }
  }
  return sum;
}
