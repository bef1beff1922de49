/** "45 min", "2 h", "1 h 30 min". */
export function minutesLabel(minutes: number): string {
  // Rounding comes before the split, so 59.6 gives "1 h", not "60 min"; negatives give "0 min".
  const whole = Math.max(0, Math.round(minutes));
  const hours = Math.floor(whole / 60);
  const rest = whole % 60;
  if (hours === 0) return `${rest} min`;
  return rest === 0 ? `${hours} h` : `${hours} h ${rest} min`;
}
