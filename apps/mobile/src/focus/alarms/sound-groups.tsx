/*
 * Lists the alarm sounds as rows to choose from, loud ones first, and ticks the one equal to
 * `chosen`; the parent keeps the choice. The calm group joins once the build has answered that it
 * has those sounds.
 */
import { CALM_ALARM_SOUNDS, LOUD_ALARM_SOUNDS } from '@brovik/shared';
import { useEffect, useState } from 'react';

import { SOUND_LABELS } from '@/store';
import { Check, Group, Row } from '@/ui';

import { calmSoundsInBuild } from './sound/siren';

export interface SoundGroupsProps {
  chosen: string;
  onChoose: (sound: string) => void;
}

export function SoundGroups({ chosen, onChoose }: SoundGroupsProps) {
  const [hasCalm, setHasCalm] = useState(false);
  // `void` makes the effect return undefined; React would take a returned promise for a cleanup
  // function.
  useEffect(() => void calmSoundsInBuild().then(setHasCalm), []);

  const rows = (sounds: readonly (keyof typeof SOUND_LABELS)[]) =>
    sounds.map((sound) => (
      <Row
        key={sound}
        icon="bell"
        label={SOUND_LABELS[sound]}
        trail={<Check on={sound === chosen} />}
        selected={sound === chosen}
        chevron={false}
        onPress={() => onChoose(sound)}
      />
    ));
  return (
    <>
      <Group header="Loud">{rows(LOUD_ALARM_SOUNDS)}</Group>
      {hasCalm && <Group header="Calm">{rows(CALM_ALARM_SOUNDS)}</Group>}
    </>
  );
}
