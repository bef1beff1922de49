import { FOOD_KIND_TABLE } from './food-kind-table';

/** The most foods that a plate picture shows. */
export const PLATE_MAX_FOODS = 4;

/** A kind of food or drink, with a stock picture of its own. */
export interface FoodKind {
  kind: string;
  /** The names that mean it. */
  phrases: readonly string[];
  /** What its picture shows. */
  draw: string;
  /** All that stands for it in a food's name: each phrase, also in the plural. */
  words: readonly string[];
}

const plainName = (text: string): string =>
  text.toLowerCase().replace(/[‘’`]/g, "'").replace(/\s+/g, ' ').trim();

export const FOOD_KINDS: readonly FoodKind[] = FOOD_KIND_TABLE.split('\n')
  .filter(Boolean)
  .map((line) => {
    const [kind = '', names = '', draw = ''] = line.split('|').map((field) => field.trim());
    const phrases = names.split(',').map(plainName);
    return { kind, phrases, draw, words: phrases.flatMap((name) => [name, `${name}s`, `${name}es`]) };
  });

export const FOOD_KIND_IDS: readonly string[] = FOOD_KINDS.map(({ kind }) => kind);

const ids = new Set<unknown>(FOOD_KIND_IDS);

export const isFoodKind = (value: unknown): value is string => ids.has(value);

interface WordIndex {
  kindOf: ReadonlyMap<string, string>;
  longest: number;
}

function buildIndex(): WordIndex {
  const kindOf = new Map(FOOD_KINDS.flatMap(({ kind, words }) => words.map((word) => [word, kind])));
  return { kindOf, longest: Math.max(...[...kindOf.keys()].map((word) => word.length)) };
}

let index: WordIndex | undefined;

const WORD_START = /(?<![a-z0-9])\S/g;
const WORD_END = /\S(?![a-z0-9])/g;
/** What follows only comes along: "rice with chicken" is rice. */
const SIDE = / (?:with|w\/|topped with|plus|and a side of) /;

/** The kind whose words end last: a "chicken salad sandwich" is a sandwich. Of those the longest words. */
function kindIn(text: string): string | undefined {
  index ??= buildIndex();
  const { kindOf, longest } = index;
  const side = text.search(SIDE);
  const starts = new Set(Array.from(text.matchAll(WORD_START), (match) => match.index));
  const ends = Array.from(text.matchAll(WORD_END), (match) => match.index + 1).reverse();
  const sideStart = side < 0 ? text.length : side;
  for (const [from, to] of [[0, sideStart] as const, [sideStart, text.length] as const]) {
    for (const end of ends) {
      // Only as far back as the longest name: a text may be anything that somebody typed.
      for (let start = Math.max(from, end - longest); start < Math.min(to, end); start++) {
        const kind = starts.has(start) ? kindOf.get(text.slice(start, end)) : undefined;
        if (kind) return kind;
      }
    }
  }
  return undefined;
}

/** The kind that a food's name means. What follows a comma counts only when nothing before it is known. */
export function foodKindByWords(name: string): string | undefined {
  const text = plainName(name);
  const [first = ''] = text.split(',', 1);
  return kindIn(first) ?? kindIn(text);
}
