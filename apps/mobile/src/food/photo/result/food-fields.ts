/*
 * Translates between a food and the texts of its editor's fields. fieldText writes a value out,
 * while cleanText and then changeOf turn what is typed into a change to the item. The values
 * listed in PER_100_FIELDS are read and written per 100 g, the rest directly on the item.
 */
import { type FuelPhotoItem, fmt } from '@brovik/shared';
import type { TextInputProps } from 'react-native';

import {
  type ItemChange,
  isCounted,
  keepTogether,
  per100Of,
  rounded,
  SEPARATOR,
  tenths,
} from '../../log/item-amounts';

export type ItemField = 'name' | 'count' | 'each' | 'grams' | 'kcal' | 'proteinG' | 'carbsG' | 'fatG';

const whole = (value: number) => String(Math.round(value));

interface FieldLook {
  label: string;
  unit?: string;
  /** How its value is written. */
  write: (value: number) => string;
  keyboard: TextInputProps['keyboardType'];
  longest: number;
}

const decimal = { unit: ' g', write: tenths, keyboard: 'decimal-pad', longest: 6 } as const;

/**
 * Keys after the spread win: grams keep the unit but are written whole, so 12.6 reads as 13, and
 * kcal lose the unit too.
 */
export const FIELDS: Record<Exclude<ItemField, 'name'>, FieldLook> = {
  count: { label: 'Count', write: whole, keyboard: 'number-pad', longest: 3 },
  each: { label: 'Each', ...decimal },
  grams: { label: 'Grams', ...decimal, write: whole },
  kcal: { label: 'kcal', ...decimal, unit: undefined, write: whole },
  proteinG: { label: 'protein', ...decimal },
  carbsG: { label: 'carbs', ...decimal },
  fatG: { label: 'fat', ...decimal },
};

export const PER_100_FIELDS = ['kcal', 'proteinG', 'carbsG', 'fatG'] as const;
const isPer100 = (field: ItemField): field is (typeof PER_100_FIELDS)[number] =>
  (PER_100_FIELDS as readonly ItemField[]).includes(field);

/** What a field shows while nobody types in it. A new food's zeros, which nobody typed, stand for nothing. */
export function fieldText(item: FuelPhotoItem, field: ItemField, hidesZero: boolean): string {
  if (field === 'name') return item.name;
  // Without values per 100 g these fields count as 0, whereas a missing count, each or grams stays
  // undefined and shows as blank.
  const value = isPer100(field) ? (per100Of(item)?.[field] ?? 0) : item[field];
  return value === undefined || (hidesZero && value === 0) ? '' : FIELDS[field].write(value);
}

/** What remains of a typed text: digits, and one point where there may be decimals. */
export function cleanText(field: ItemField, text: string): string {
  if (field === 'name') return text;
  if (field === 'count') return text.replace(/\D/g, '');
  // The first point stays and later ones are dropped: "1,2.5" becomes "1.25". A trailing point
  // survives, so "5." can go on to "5.5".
  const [first = '', ...rest] = text
    .replaceAll(',', '.')
    .replace(/[^\d.]/g, '')
    .split('.');
  return rest.length > 0 ? `${first}.${rest.join('')}` : first;
}

export function changeOf(field: ItemField, text: string): ItemChange {
  if (field === 'name') return { name: text };
  // An empty text gives 0, and so does a lone point, which Number turns into NaN.
  const value = Number(text) || 0;
  // Holds just the one value that was typed, so whoever applies the change has to merge it with
  // the others.
  if (isPer100(field)) return { per100g: { [field]: value } };
  return { [field]: field === 'count' ? Math.round(value) : value };
}

/** The field that somebody came for. */
export function firstField(item: FuelPhotoItem, isNew: boolean): ItemField {
  if (isNew) return 'name';
  return isCounted(item) ? 'count' : 'grams';
}

/** What the food comes to, after its calories. */
export function macroLine(item: FuelPhotoItem): { kcal: string; macros: string } {
  const { kcal, proteinG, carbsG, fatG } = rounded(item);
  return {
    kcal: keepTogether(`= ${fmt(kcal)} kcal`),
    macros: [`${tenths(proteinG)} g protein`, `${tenths(carbsG)} g carbs`, `${tenths(fatG)} g fat`]
      .map(keepTogether)
      .join(SEPARATOR),
  };
}
