/** Whole seconds as a clock: "0:59", "10:05", "1:02:05". */
export function formatElapsed(seconds: number): string {
  const two = (value: number) => String(value).padStart(2, '0');
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  const rest = two(seconds % 60);
  // 3725 seconds give 1, 2 and "05", so "1:02:05"; minutes are padded just behind an hour.
  return hours > 0 ? `${hours}:${two(minutes)}:${rest}` : `${minutes}:${rest}`;
}
