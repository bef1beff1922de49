/*
 * Offers the mode that follows an alarm in a form that depends on how many modes there are:
 * nothing for none, a toggle for one, a list headed by 'Nothing' for several. The choice stays
 * with the parent, which is told an id, or undefined for no lock.
 */
import { useStore } from '@/store';
import { Check, Group, Row } from '@/ui';

export interface ThenLockProps {
  modeId?: string;
  onChange: (modeId: string | undefined) => void;
}

/** Chooses the mode that locks once the Block has stopped the alarm. */
export function ThenLock({ modeId, onChange }: ThenLockProps) {
  // The fallback stands outside the selector, which would otherwise answer a new array each time
  // and look changed to the store.
  const modes = useStore((state) => state.lockSettings?.modes) ?? [];
  const [only] = modes;
  if (!only) return null;

  if (modes.length === 1) {
    return (
      <Group header="Then lock">
        <Row
          icon="lock"
          label={`Lock ${only.name}`}
          sub="When your Block stops the alarm"
          toggle={{ value: modeId === only.id, onChange: (on) => onChange(on ? only.id : undefined) }}
        />
      </Group>
    );
  }
  // It may have been deleted: then nothing locks.
  const chosen = modes.find(({ id }) => id === modeId)?.id;
  // Without a `value` this is the 'Nothing' row, ticked when `chosen` is undefined too.
  const choice = (label: string, value?: string) => (
    <Row
      key={value ?? ''}
      label={label}
      trail={<Check on={chosen === value} />}
      selected={chosen === value}
      chevron={false}
      onPress={() => onChange(value)}
    />
  );
  return (
    <Group header="Then lock">
      {choice('Nothing')}
      {modes.map(({ id, name }) => choice(name, id))}
    </Group>
  );
}
