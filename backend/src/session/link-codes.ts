import { randomInt } from 'node:crypto';
import { MINUTE_MS, plainLinkCode } from '@brovik/shared';

const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
/** A code that is read from one screen, or out loud, and typed into another. */
export const typedCode = (length: number) =>
  Array.from({ length }, () => LETTERS[randomInt(LETTERS.length)]).join('');

const LIFE = 10 * MINUTE_MS;
export const LINK_CODE_SECONDS = LIFE / 1000;

/** Short codes that somebody types from one screen into another; each carries a record of `T`. */
export function createLinkCodes<T>(now: () => number) {
  const codes = new Map<string, { record: T; until: number }>();

  function find(typed: string): T | undefined {
    const entry = codes.get(plainLinkCode(typed));
    return entry && entry.until > now() ? entry.record : undefined;
  }

  return {
    issue(record: T): string {
      for (const [code, { until }] of codes) if (until <= now()) codes.delete(code);
      let code: string;
      do code = typedCode(8);
      while (codes.has(code));
      codes.set(code, { record, until: now() + LIFE });
      return code;
    },
    find,
    /** Finds a code that works only once. */
    spend(typed: string): T | undefined {
      const record = find(typed);
      codes.delete(plainLinkCode(typed));
      return record;
    },
  };
}
