import type { DayDate } from '@brovik/shared';

type Point = [x: number, y: number];

const EDGE = 8;

/** The points of a line chart; a single value makes a flat line. */
export function linePoints(values: readonly number[], width: number, height: number): Point[] {
  const line = values.length === 1 ? [...values, ...values] : values;
  const low = Math.min(...line);
  const span = Math.max(...line) - low || 1;
  return line.map((value, place) => [
    EDGE + (place / (line.length - 1)) * (width - 2 * EDGE),
    EDGE + (1 - (value - low) / span) * (height - 2 * EDGE),
  ]);
}

const MAP_EDGE = 20;

/** The points of a route, north up; both directions keep one scale in degrees. */
export function routePoints(
  route: readonly (readonly [lat: number, lng: number])[],
  width: number,
  height: number,
): Point[] {
  const lats = route.map(([lat]) => lat);
  const lngs = route.map(([, lng]) => lng);
  const low = (numbers: number[]) => numbers.reduce((a, b) => Math.min(a, b), Number.POSITIVE_INFINITY);
  const high = (numbers: number[]) => numbers.reduce((a, b) => Math.max(a, b), Number.NEGATIVE_INFINITY);
  const [south, west] = [low(lats), low(lngs)];
  const span = Math.max(high(lats) - south, high(lngs) - west) || 1;
  return route.map(([lat, lng]) => [
    MAP_EDGE + ((lng - west) / span) * (width - 2 * MAP_EDGE),
    height - MAP_EDGE - ((lat - south) / span) * (height - 2 * MAP_EDGE),
  ]);
}

/** Whether this device's language writes the ninth of March as 9/3. */
const isDayFirst = /^0?9/.test(
  new Intl.DateTimeFormat(undefined, {
    month: 'numeric',
    day: 'numeric',
    calendar: 'gregory',
    numberingSystem: 'latn',
  }).format(new Date(2026, 2, 9)),
);

/** "Now" for the current week, "3/4" for the others, by their Mondays. */
export const weekLabels = (weeks: readonly DayDate[], current: DayDate): string[] =>
  weeks.map((week) => {
    const [, month = 0, day = 0] = week.split('-').map(Number);
    if (week === current) return 'Now';
    return isDayFirst ? `${day}/${month}` : `${month}/${day}`;
  });
