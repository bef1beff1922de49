/** The end of a stretch of a session: a set of exercise `owner`, or something that is no exercise's. */
export interface SessionMark {
  /** Milliseconds since the epoch. */
  at: number;
  owner?: number;
}

/** The seconds that each exercise took: every stretch belongs to the mark at its end. */
export function splitSessionTime(start: number, marks: readonly SessionMark[]): Map<number, number> {
  const seconds = new Map<number, number>();
  let cursor = start;
  for (const { at, owner } of [...marks].sort((a, b) => a.at - b.at)) {
    const stretch = Math.max(0, at - cursor) / 1000;
    if (owner !== undefined) seconds.set(owner, (seconds.get(owner) ?? 0) + stretch);
    cursor = Math.max(cursor, at);
  }
  return seconds;
}
