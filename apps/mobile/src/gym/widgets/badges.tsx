/*
 * Draws the small badges of the gym widgets. `MadeForYou` and the `bring_up` tier share one filled
 * accent badge, the former with a sparkle before its text; of the other tiers `build` gets an
 * accent pill and the rest a muted one. Tier texts come from `TIER_LABEL`, so only the look is
 * chosen here.
 */
import { TIER_LABEL, type VolumeTier } from '@brovik/shared';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { light, Pill, T } from '@/ui';

const AccentBadge = ({ label, icon }: { label: string; icon?: ReactNode }) => (
  <View style={styles.badge}>
    {icon}
    <T style={styles.label}>{label}</T>
  </View>
);

const Sparkle = () => (
  <Svg width={13} height={13} viewBox="0 0 13 13" aria-hidden>
    <Path
      d="M5.2 1.8C5.8 5 6.6 5.8 9.8 6.4C6.6 7 5.8 7.8 5.2 11C4.6 7.8 3.8 7 0.6 6.4C3.8 5.8 4.6 5 5.2 1.8Z"
      fill={light.onAccent}
    />
    <Path
      d="M10.4 0.6C10.7 2 11 2.3 12.4 2.6C11 2.9 10.7 3.2 10.4 4.6C10.1 3.2 9.8 2.9 8.4 2.6C9.8 2.3 10.1 2 10.4 0.6Z"
      fill={light.onAccent}
      fillOpacity={0.45}
    />
  </Svg>
);

/** Marks a program that was made from a body scan. */
export const MadeForYou = () => <AccentBadge label="Made for you" icon={<Sparkle />} />;

/** How much a plan asks of a muscle. */
export const TierPill = ({ tier }: { tier: VolumeTier }) =>
  tier === 'bring_up' ? (
    <AccentBadge label={TIER_LABEL[tier]} />
  ) : (
    <Pill kind={tier === 'build' ? 'accent' : 'muted'} label={TIER_LABEL[tier]} />
  );

/**
 * `alignSelf` keeps the badge as wide as its content, where a column parent would otherwise
 * stretch it.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 22,
    paddingHorizontal: 8,
    borderRadius: 6,
    backgroundColor: light.accent,
  },
  label: { fontSize: 12, lineHeight: 16, fontWeight: '700', color: light.onAccent },
});
