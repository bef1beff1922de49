import { StyleSheet, View } from 'react-native';

import { BrovikIcon, dur, type IconName, light, Press, type PressProps, Said, useMotion } from '@/ui';
import { glide, MovingView } from '@/ui/moving';

/** An offer, what shows that it was taken, and its way out. */
export type NudgeStep = 'offer' | 'done' | 'leaving' | 'gone';

interface NudgeButtonProps {
  step: NudgeStep;
  icon: IconName;
  label: string;
  disabled?: boolean;
  feedback?: PressProps['feedback'];
  onPress: () => void;
}

/** The small round button beside a name. What it did turns it into a check, with which it goes. */
export function NudgeButton({ step, icon, label, disabled, ...press }: NudgeButtonProps) {
  const { reduce } = useMotion();
  // It keeps its place: the keyboard, sent on from it, would follow what moves there.
  if (step === 'gone') return <View style={styles.gone} />;
  const small = (scale: number) => !reduce && { transform: [{ scale }] };
  const isOffer = step === 'offer';
  return (
    <MovingView style={[styles.leaves, step === 'leaving' && [styles.hidden, small(0.7)]]}>
      <Said text={!isOffer && label} />
      <Press
        aria-label={label}
        disabled={disabled ?? !isOffer}
        hitSlop={10}
        {...press}
        style={styles.button}
        hoveredStyle={styles.hovered}
        pressedStyle={styles.pressed}
      >
        <MovingView style={[styles.icon, !isOffer && [styles.hidden, small(0.6)]]}>
          <BrovikIcon name={icon} size={15} color={light.accent} />
        </MovingView>
        <MovingView style={[styles.icon, isOffer && [styles.hidden, small(0.6)]]}>
          <BrovikIcon name="check" size={15} color={light.accent} />
        </MovingView>
      </Press>
    </MovingView>
  );
}

const SIZE = 26;

const styles = StyleSheet.create({
  leaves: { width: SIZE, height: SIZE, ...glide(dur.ease, 'opacity', 'transform') },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accentSoft,
  },
  icon: { position: 'absolute', ...glide(dur.fade, 'opacity', 'transform') },
  hidden: { opacity: 0 },
  gone: { display: 'none' },
  hovered: { opacity: 0.8 },
  pressed: { opacity: 0.6 },
});
