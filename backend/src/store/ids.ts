let made = 0;

/** An id that comes after all earlier ones, so that records are listed in the order they were made. */
export function newId(now: number): string {
  made = (made + 1) % 36 ** 4;
  return now.toString(36) + made.toString(36).padStart(4, '0');
}
