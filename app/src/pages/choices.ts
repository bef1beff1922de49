import { make } from './dom';

/**
 * Fills a group (`class="choices" role="radiogroup"`) with options of which one is on. Tab reaches the group,
 * arrows move in it. Gives the way to mark one without picking it.
 */
export function drawChoices<Value extends string | number | boolean>(
  group: HTMLElement,
  options: readonly (readonly [value: Value, label: string])[],
  pick: (value: Value) => void,
) {
  const inputs = options.map(([value]) => {
    const input = make('input', { type: 'radio', name: group.id });
    input.onchange = () => pick(value);
    return input;
  });
  group.replaceChildren(
    ...options.map(([, label], index) => make('label', {}, inputs[index] as HTMLElement, label)),
  );
  return function mark(chosen: Value) {
    options.forEach(([value], index) => {
      const input = inputs[index];
      if (input && input.checked !== (value === chosen)) input.checked = value === chosen;
    });
  };
}
