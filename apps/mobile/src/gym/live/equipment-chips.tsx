import type { Equipment } from '@brovik/shared';

import { Chip, Chips } from '@/ui';

import { equipmentName } from './swap-lists';

export interface EquipmentChipsProps {
  kinds: readonly Equipment[];
  /** Absent for all. */
  value?: Equipment;
  onChange: (value?: Equipment) => void;
}

/** Narrows a list of lifts to one kind of equipment, where there are several. */
export const EquipmentChips = ({ kinds, value, onChange }: EquipmentChipsProps) =>
  kinds.length > 1 && (
    <Chips scroll>
      <Chip small label="All" on={!value} onPress={() => onChange()} />
      {kinds.map((kind) => (
        <Chip
          key={kind}
          small
          label={equipmentName(kind)}
          on={kind === value}
          onPress={() => onChange(kind === value ? undefined : kind)}
        />
      ))}
    </Chips>
  );
