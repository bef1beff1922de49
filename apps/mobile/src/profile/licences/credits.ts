/** Work of others that is part of this build, under one licence text. */
export type Credit = {
  names: string[];
  /** The licence's short name, such as "MIT". */
  licence: string;
  text: string;
  /** A font or drawings, not code. */
  isArt: boolean;
};

/** The build puts them in the text's place (bundling/credits.js); without a build there are none. */
export function readCredits(text = '@@credits@@'): Credit[] {
  try {
    return JSON.parse(text);
  } catch {
    return [];
  }
}

/** "expo and 14 more": the shortest name stands for those that come under one text. */
export function creditTitle({ names }: Credit): string {
  const [first = ''] = [...names].sort((a, b) => a.length - b.length);
  return names.length > 1 ? `${first} and ${names.length - 1} more` : first;
}

/** After the sign and the years. A company's name may begin with a number, too. */
const HOLDER =
  /^\W*copyright\s+(?:(?:\(c\)|©|\[?(?:19|20)\d\d(?:\s*[-–]\s*(?:\d{4}|present))?\b\]?|present\b)[\s,]*)*([^<(\n]+)/im;

/** The licence, and who holds the rights if its text says so in a line. */
export function creditLine({ licence, text }: Credit): string {
  const [, holder] = HOLDER.exec(text) ?? [];
  return holder ? `${licence} · ${holder.replace(/[[\]]/g, '').trim().replace(/[.,]$/, '')}` : licence;
}

/** The licence's text without the line breaks of the width that it was written for. */
export const flowing = (text: string) => text.replace(/(\S.{49,})\n[ \t]*(?=\S)/g, '$1 ');
