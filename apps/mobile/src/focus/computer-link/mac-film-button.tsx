/*
 * Shows what the computer films and lets the user change it in a sheet. The choice goes through
 * changeComputer to the store, and the tile takes its new value from there.
 */
import { useStore } from '@/store';
import { haptic, IconChip, showActionSheet } from '@/ui';

import { changeComputer } from './change-computer';
import { FILMS, macFilmValue } from './film';

/**
 * current is the short value, such as "You", and is compared with value, not with the longer
 * label.
 */
function chooseFilm(current: string) {
  showActionSheet({
    title: 'Timelapse on your computer',
    message:
      "Your computer films during each lock-in and joins your phone's clip into one video on your lock-in card.",
    options: FILMS.map(({ label, value, film }) => ({
      label: value === current ? `${label} ✓` : label,
      onPress: () => {
        haptic.tick();
        changeComputer({ macTimelapse: film });
      },
    })),
  });
}

/** What the computer films, in the tool row. */
export function MacFilmButton() {
  // The selector returns a string, so the tile renders again only when the choice itself changes.
  const value = useStore((state) => macFilmValue(state.lockSettings?.macTimelapse));
  return (
    <IconChip
      icon="laptop"
      caption="Computer film"
      value={value}
      on={value !== 'Off'}
      label={`Computer timelapse: ${value}`}
      onPress={() => chooseFilm(value)}
    />
  );
}
