import { toggled, WEEKDAY_NAMES } from '@brovik/shared';

import { Chip, Chips } from '@/ui';

const withDay = (days: readonly number[], day: number): number[] => toggled(days, day).sort((a, b) => a - b);

export interface DayChipsProps {
  /** Weekdays, 0 for Sunday, in order. */
  days: readonly number[];
  onChange: (days: number[]) => void;
}

/** The seven days of the week, each on or off. */
export const DayChips = ({ days, onChange }: DayChipsProps) => (
  <Chips center>
    {WEEKDAY_NAMES.map((name, day) => (
      <Chip
        key={name}
        small
        label={name.charAt(0)}
        aria-label={name}
        on={days.includes(day)}
        onPress={() => onChange(withDay(days, day))}
      />
    ))}
  </Chips>
);
