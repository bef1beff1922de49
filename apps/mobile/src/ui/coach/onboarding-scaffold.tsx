/*
 * Lays out an onboarding step as a header, a stretching body and a footer over a gradient. The
 * step's screen passes in progress, content and handlers; nothing is stored here. The body takes
 * the height that header and footer leave, which keeps the button at the bottom. Safe-area insets
 * are added to the header's top and the footer's bottom, so the gradient still reaches the
 * screen's edges.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '../first-kit/button';
import { Icon } from '../first-kit/icon';
import { ProgressBar } from '../first-kit/progress-bar';
import { layout, palette, space } from '../first-kit/tokens';
import { Press } from '../press';
import { CoachAvatar, type CoachPose } from './coach-avatar';

export type OnboardingScaffoldProps = {
  progress: number;
  onBack?: () => void;
  /** Without it the button keeps its place, so that the bar stands still between steps. */
  showBack?: boolean;
  pose?: CoachPose;
  ctaLabel?: string;
  ctaDisabled?: boolean;
  ctaLoading?: boolean;
  onCta?: () => void;
  /**
   * Takes the button out of the layout altogether, unlike a hidden back button, and leaves the
   * footer to the footnote.
   */
  hideCta?: boolean;
  footnote?: ReactNode;
  /**
   * Reaches the children alone, since the footer lies outside the keyboard-avoiding view.
   */
  avoidKeyboard?: boolean;
  children?: ReactNode;
};

/** The frame of a first-generation onboarding step. */
export function OnboardingScaffold({
  progress,
  onBack,
  showBack = true,
  pose = 'hero',
  ctaLabel,
  ctaDisabled = false,
  ctaLoading = false,
  onCta,
  hideCta = false,
  footnote,
  avoidKeyboard = false,
  children,
}: OnboardingScaffoldProps) {
  const insets = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <LinearGradient colors={['#FFFFFF', '#F6F4FF']} style={styles.backdrop} />
      <View style={[styles.header, { paddingTop: insets.top + space.sm }]}>
        <Press
          aria-label="Back"
          onPress={onBack}
          disabled={!showBack}
          hitSlop={12}
          style={!showBack && styles.hidden}
          pressedStyle={styles.pressed}
        >
          <Icon name="chevron-left" size={26} color={palette.textSecondary} />
        </Press>
        <ProgressBar value={progress} style={styles.bar} />
        <View style={styles.coach}>
          <CoachAvatar size={34} pose={pose} />
        </View>
      </View>
      <KeyboardAvoidingView enabled={avoidKeyboard} behavior="padding" style={[styles.column, styles.body]}>
        {children}
      </KeyboardAvoidingView>
      <View style={[styles.column, styles.footer, { paddingBottom: insets.bottom + space.base }]}>
        {footnote && <View style={styles.footnote}>{footnote}</View>}
        {!hideCta && <Button label={ctaLabel} disabled={ctaDisabled} loading={ctaLoading} onPress={onCta} />}
      </View>
    </View>
  );
}

/**
 * The coach's slot is 40 wide, but an avatar of size 34 asks for 1.4 × 34 = 47.6. Centred in the
 * slot, it spills about 3.8 over each side, so its glow does not push the bar or raise the header.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.bg },
  backdrop: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.base,
    paddingBottom: space.sm,
  },
  hidden: { opacity: 0 },
  pressed: { opacity: 0.5 },
  bar: { flex: 1 },
  coach: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  column: {
    width: '100%',
    maxWidth: layout.maxContentWidth,
    alignSelf: 'center',
    paddingHorizontal: space.lg,
  },
  body: { flex: 1 },
  footer: { gap: space.md, paddingTop: space.sm },
  footnote: { alignItems: 'center' },
});
