/*
 * Sets how the check-in card shows on Food: in full, as one line or not at all. The button on the
 * card opens a sheet with the other size and "Turn off". Turning it off takes the card and that
 * button away, so a separate link offers both sizes again.
 */
import { StyleSheet, View } from 'react-native';

import { useFeatures } from '@/store/settings';
import { haptic, IconBtn, LinkBtn, showActionSheet, showToast } from '@/ui';

import { type CoachCardMode, setCoachCard, useCoachCard } from '../fuel/coach-card';

/**
 * Returns a handler instead of acting at once, so an option can take it as its `onPress`;
 * `turnOff` has to call the result itself.
 */
const choose = (mode: CoachCardMode, feedback: 'tick' | 'success') => () => {
  haptic[feedback]();
  setCoachCard(mode);
};

function openModes(mode: CoachCardMode) {
  const turnOff = () => {
    choose('off', 'success')();
    showToast({
      text: 'Check-ins off. Profile › Features turns them back on.',
      actionLabel: 'Undo',
      // Restores the mode that the sheet was opened with, so undoing from one line doesn't bring
      // back the full card.
      onAction: () => setCoachCard(mode),
    });
  };
  showActionSheet({
    title: 'Coach check-ins',
    message: "Your coach's calorie update on Food, once a week.",
    options: [
      mode === 'full'
        ? { label: 'Show one line, no pop-up', onPress: choose('small', 'tick') }
        : { label: 'Show the full card', onPress: choose('full', 'tick') },
      { label: 'Turn off', destructive: true, onPress: turnOff },
    ],
  });
}

export const CardModeButton = ({ mode }: { mode: CoachCardMode }) => (
  <IconBtn icon="x" kind="filled" label="Hide or shrink the check-in card" onPress={() => openModes(mode)} />
);

/** The way back for who has turned the check-ins off. */
export function CoachOffLink() {
  const { card, loaded } = useCoachCard();
  const { features } = useFeatures();
  // Without weigh-ins none would come.
  if (!loaded || card !== 'off' || !features.weight) return null;
  const ask = () =>
    showActionSheet({
      title: 'Turn coach check-ins back on?',
      message: "Your coach's calorie update shows on Food again, once a week.",
      options: [
        { label: 'Turn on', onPress: choose('full', 'success') },
        { label: 'Turn on as one line, no pop-up', onPress: choose('small', 'success') },
      ],
    });
  return (
    <View style={styles.link}>
      <LinkBtn label="Turn on coach check-ins" onPress={ask} />
    </View>
  );
}

const styles = StyleSheet.create({
  link: { paddingVertical: 4 },
});
