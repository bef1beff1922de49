import { showActionSheet } from './requests';

export type Choice<Value> = { value: Value; label: string };

/** Lets the user choose one of several; the current one has a tick. */
export const pickOne = <Value>(
  title: string,
  options: readonly Choice<Value>[],
  current: Value,
  onPick: (value: Value) => void,
) =>
  showActionSheet({
    title,
    options: options.map(({ value, label }) => ({
      label: value === current ? `${label} ✓` : label,
      onPress: () => onPick(value),
    })),
  });
