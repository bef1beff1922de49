/*
 * Lays out one step on a page without the navigator's header: a top row, progress, title and
 * remark in a fixed head, then the step's own content and footer. `Step` takes the props it uses
 * itself and passes the rest on to `TopRow`. The title rises in first and the remark follows 120
 * ms later, through `Rise`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LinkBtn } from '../controls/button';
import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { ProgressBar } from '../indicators/bars';
import { Page } from '../page/page';
import { Press } from '../press';
import { T } from '../text';
import { light } from '../theme';
import { Rise } from './rise';

export type StepProps = {
  /** How much of the way is done, 0 to 1. */
  progress?: number;
  /**
   * Each of the three handlers also decides whether its control is there: without one, nothing is
   * drawn to press.
   */
  onBack?: () => void;
  onClose?: () => void;
  onLater?: () => void;
  /**
   * Stands in the top row between the corners, on one line; `title` is the larger question in the
   * head below.
   */
  barTitle?: string;
  title?: string;
  sub?: string;
  footer?: ReactNode;
  /**
   * Between the parts of the page, not within the head, which keeps its own 20.
   */
  gap?: number;
  children?: ReactNode;
};

/** The frame of a step that asks one thing. */
export const Step = ({ progress, title, sub, footer, gap = 20, children, ...bar }: StepProps) => (
  <Page headerShown={false} insetAdjustment="never" footer={footer} footerBackdrop gap={gap}>
    {/* The same on every step, whatever the gap below it. */}
    <View style={styles.head}>
      <TopRow {...bar} />
      {progress !== undefined && <ProgressBar label="Progress" value={progress} />}
      {title && (
        <Rise>
          <T v="q" role="heading" aria-level={1}>
            {title}
          </T>
        </Rise>
      )}
      {sub && (
        <Rise delay={120}>
          <T muted center>
            {sub}
          </T>
        </Rise>
      )}
    </View>
    {children}
  </Page>
);

/**
 * The row spreads its parts to both ends, so the empty view holds the left place when there is no
 * way back. Without it a lone "Later" or close button would move to the left. The bar title is
 * positioned absolutely and takes no part in this.
 */
const TopRow = ({ onBack, onClose, onLater, barTitle }: StepProps) => (
  <View style={styles.top}>
    {onBack ? <Corner icon="back" size={26} color={light.accent} label="Back" onPress={onBack} /> : <View />}
    {barTitle && (
      <View style={styles.barTitle}>
        <T v="h3" role="heading" aria-level={1} center numberOfLines={1}>
          {barTitle}
        </T>
      </View>
    )}
    {onLater && <LinkBtn label="Later" onPress={onLater} />}
    {onClose && <Corner icon="x" size={22} color={light.text3} label="Not now" onPress={onClose} />}
  </View>
);

type CornerProps = { icon: IconName; size: number; color: string; label: string; onPress: () => void };

/**
 * The icon alone is a small target. A `hitSlop` of 12 on each side takes a 22 wide icon to about
 * 46 without making the row any larger. The label is needed because an icon has no text to name
 * the button.
 */
const Corner = ({ icon, size, color, label, onPress }: CornerProps) => (
  <Press aria-label={label} hitSlop={12} onPress={onPress} pressedStyle={styles.pressed}>
    <BrovikIcon name={icon} size={size} color={color} />
  </Press>
);

/**
 * The bar title keeps 44 free on both sides, which centres it in the row whatever the corners hold
 * and leaves them uncovered. It lets presses through.
 */
const styles = StyleSheet.create({
  head: { gap: 20 },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 36,
    marginTop: -4,
  },
  barTitle: { position: 'absolute', left: 44, right: 44, pointerEvents: 'none' },
  pressed: { opacity: 0.5 },
});
