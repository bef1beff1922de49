/*
 * Draws what a mode blocks as a card, from the counts that come in through Blocked: words from
 * blockedWords, the app icons where they can be drawn, and chips for the lock and the action. The
 * lock state picks the callback, and the chip and the screen reader hint follow that same choice.
 * Without a callback the card is a plain view.
 */
import { StyleSheet, View } from 'react-native';

import { BlockedAppsIcons, canDrawBlockedApps } from '@/native/blocked-apps-icons';
import { BrovikIcon, type IconName, light, Press, T } from '@/ui';

import { type Blocked, blockedWords, blocksNothing } from './blocked-words';

export interface BlockedCardProps extends Blocked {
  modeId: string;
  /** Changes after each pick of apps. */
  revision: number;
  onEdit?: () => void;
  /** The lock runs, and nothing holds yet: a computer asks its user before it closes sites. */
  waiting?: boolean;
  /** Takes more apps while they stay blocked. */
  onAdd?: () => void;
}

const ADD_HINT = 'Add apps to block. Apps on this lock stay blocked until you unlock';

/** What the shown mode blocks. */
export function BlockedCard({ modeId, revision, waiting, onEdit, onAdd, ...blocked }: BlockedCardProps) {
  const { locked, appCount } = blocked;
  // While the lock waits, the words keep their unlocked form, "Blocks 2 sites" and not "2 sites on
  // lock". The plain locked flag still picks the callback and the hint.
  const { title, detail } = blockedWords({ ...blocked, locked: locked && !waiting });
  const isEmpty = blocksNothing(blocked);
  // During a lock onEdit is left out even if it is given, so a locked card without onAdd can't be
  // pressed.
  const onPress = locked ? onAdd : onEdit;
  // An undefined count means apps were picked but not counted here, so it still draws; 0 alone
  // rules the icons out.
  const drawsIcons = canDrawBlockedApps && appCount !== 0;
  // Holds the chip's text or false, so it serves as condition, label and part of the spoken name.
  const onLock = locked && !waiting && (drawsIcons || !isEmpty) && 'Blocked';
  const action = onPress && (locked ? ADD : isEmpty ? CHOOSE : EDIT);
  // The detail of an empty mode asks to pick apps, so it is left out where the card can't be
  // pressed.
  const content = (
    <>
      {drawsIcons && (
        <View style={styles.row}>
          <BlockedAppsIcons modeId={modeId} revision={revision} style={styles.icons} />
          {onLock && <Chip label={onLock} icon="lock" before />}
        </View>
      )}
      <View style={styles.row}>
        <View style={styles.words}>
          <T v="h3">{title}</T>
          {detail && (onPress || !isEmpty) && (
            <T v="cap" muted>
              {detail}
            </T>
          )}
        </View>
        {onLock && !drawsIcons && <Chip label={onLock} icon="lock" before />}
        {action && <Chip {...action} />}
      </View>
    </>
  );
  if (!onPress) return <View style={styles.card}>{content}</View>;
  // Absent parts are filtered out before joining: two sites, no apps and no lock are read as
  // "Blocks 2 sites, Edit".
  return (
    <Press
      aria-label={[title, detail, onLock, action?.label].filter(Boolean).join(', ')}
      accessibilityHint={locked ? ADD_HINT : isEmpty ? 'Choose what to block' : 'Edit what this mode blocks'}
      onPress={onPress}
      style={styles.card}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      {content}
    </Press>
  );
}

type ChipProps = { label: string; icon: IconName; before?: boolean };

const ADD: ChipProps = { label: 'Add', icon: 'plus', before: true };
const CHOOSE: ChipProps = { label: 'Choose', icon: 'chev' };
const EDIT: ChipProps = { label: 'Edit', icon: 'chev' };

/**
 * The icon follows the label in the markup; before reverses the row, which puts it in front.
 */
const Chip = ({ label, icon, before }: ChipProps) => (
  <View style={[styles.chip, before && styles.iconFirst]}>
    <T v="cap" accent style={styles.chipLabel}>
      {label}
    </T>
    <BrovikIcon name={icon} size={13} color={light.accent} />
  </View>
);

/**
 * The icons take no pointer events, so a press on them reaches the card.
 */
const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 16,
    borderRadius: 16,
    borderCurve: 'continuous',
    borderWidth: 1,
    borderColor: light.tileEdge,
    backgroundColor: light.accentWash,
    boxShadow: light.washShadow,
  },
  hovered: { backgroundColor: light.accentSoft },
  pressed: { transform: [{ scale: 0.98 }] },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icons: { width: 150, height: 48, marginRight: 'auto', pointerEvents: 'none' },
  words: { flex: 1, minWidth: 0 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 28,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  iconFirst: { flexDirection: 'row-reverse' },
  chipLabel: { fontWeight: '600' },
});
