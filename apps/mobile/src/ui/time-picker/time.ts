// Times of day are whole minutes after midnight, 0 to 1439.

export { minuteLabel as timeLabel } from '@brovik/shared';

const NOON = 720;

/**
 * Reads a typed time: "6:45 am", "6.45pm", "645", "18:45", "7pm". Without am or pm, an hour of 1 to 12 stays
 * in the half of the day that `current` is in. Answers nothing when the text is not a time.
 */
export function parseTime(text: string, current = 0): number | undefined {
  const typed = text.trim().toLowerCase();
  const afternoon = typed.includes('p');
  const halfGiven = afternoon || typed.includes('a');
  const { hour, minute } = readDigits(typed);
  if (!(minute <= 59 && hour >= 0 && hour <= 23)) return undefined;

  if (halfGiven && (hour < 1 || hour > 12)) return undefined;
  if (!halfGiven && (hour < 1 || hour > 12)) return hour * 60 + minute;
  const late = halfGiven ? afternoon : current >= NOON;
  return ((hour % 12) + (late ? 12 : 0)) * 60 + minute;
}

/** Hour and minute as typed; not numbers where the text has none. */
function readDigits(typed: string): { hour: number; minute: number } {
  const pieces = typed.split(/[:.\s]+/).filter((piece) => /\d/.test(piece));
  const [first, second] = pieces;
  if (first && second) return { hour: Number.parseInt(first, 10), minute: Number(digitsOf(second)) };

  const digits = digitsOf(typed);
  if (!digits || digits.length > 4) return { hour: Number.NaN, minute: Number.NaN };
  if (digits.length <= 2) return { hour: Number(digits), minute: 0 };
  return { hour: Number(digits.slice(0, -2)), minute: Number(digits.slice(-2)) };
}

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** A typed time on the picker's step, never past the end of the day. */
export function onStep(minutes: number, step: number): number {
  const rounded = Math.round(minutes / step) * step;
  return rounded >= 1440 ? rounded - step : rounded;
}

/** The rows of the three wheels for a time. */
export function wheelRows(value: number, step: number) {
  const hour = Math.floor(value / 60) % 24;
  const lastMinute = Math.ceil(60 / step) - 1;
  return {
    hour: hour % 12,
    minute: Math.min(Math.round((value % 60) / step), lastMinute),
    half: hour < 12 ? 0 : 1,
  };
}

export type WheelRows = ReturnType<typeof wheelRows>;

export const timeOfRows = ({ hour, minute, half }: WheelRows, step: number) =>
  (hour + half * 12) * 60 + minute * step;
