import { randomInt } from 'node:crypto';
import { MINUTE_MS } from '@brovik/shared';
import { Refusal } from '../http/refusal';

const CODE_LIFE = 10 * MINUTE_MS;
/** The answer to a code may be lost: so long whoever used it may send it again. */
const REPEAT_LIFE = MINUTE_MS;
const WINDOW = 60 * MINUTE_MS;
const CODES_PER_WINDOW = 6;
const TRIES_PER_CODE = 5;

interface Sent {
  code: string;
  at: number;
  until: number;
  tries: number;
}

/** The digits that name a US number, however it was typed. */
export function phoneDigits(typed: string) {
  const digits = typed.replace(/\D/g, '');
  return digits.length === 11 && digits.startsWith('1') ? digits.slice(1) : digits;
}

export type PhoneCodes = ReturnType<typeof createPhoneCodes>;

/** One-time codes for phone numbers: few enough, and with few enough tries, that guessing is hopeless. */
export function createPhoneCodes(now: () => number) {
  const sent = new Map<string, Sent[]>();
  const recent = (phone: string) => (sent.get(phone) ?? []).filter(({ at }) => now() - at < WINDOW);

  return {
    /** A new code, or nothing when the number has had too many. */
    issue(phone: string): string | undefined {
      for (const number of sent.keys()) if (recent(number).length === 0) sent.delete(number);
      const earlier = recent(phone);
      if (earlier.length >= CODES_PER_WINDOW) return undefined;
      const code = String(randomInt(1_000_000)).padStart(6, '0');
      sent.set(phone, [...earlier, { code, at: now(), until: now() + CODE_LIFE, tries: 0 }]);
      return code;
    },

    /** Refuses any but the newest code, and that too after one use. */
    check(phone: string, code: string) {
      const newest = recent(phone).at(-1);
      if (!newest || now() >= newest.until || newest.tries >= TRIES_PER_CODE) {
        throw new Refusal(410, 'That code no longer works. Send a new one.');
      }
      newest.tries += 1;
      if (newest.code !== code.trim()) throw new Refusal(400, "That code didn't match. Try again.");
      newest.until = Math.min(newest.until, now() + REPEAT_LIFE);
    },
  };
}
