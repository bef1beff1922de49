const DAY = 86_400_000;

/** The Monday of a day's week, counted in weeks. */
const weekOf = (day: string) => Math.floor((Date.parse(day) / DAY + 3) / 7);

/** Weeks in a row with a workout, up to this one; a week that isn't over yet can't break it. */
export function weekStreak(days: string[], today: string): number {
  const weeks = new Set(days.map(weekOf));
  const last = weeks.has(weekOf(today)) ? weekOf(today) : weekOf(today) - 1;
  let streak = 0;
  while (weeks.has(last - streak)) streak += 1;
  return streak;
}
