/*
 * Draws one mode as a radio card with its summary line, a preview of app icons and its buttons.
 * The pressable surface lies behind the content as a sibling, and the content lets taps fall
 * through to it everywhere but on the buttons. That way the buttons aren't nested inside the
 * radio.
 */
import type { LockMode } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { BlockedAppsIcons, canDrawBlockedApps } from '@/native/blocked-apps-icons';
import { Check, light, MoreButton, Press, T } from '@/ui';

/** As many icons as the preview has room for. */
const ICONS_SHOWN = 4;

export interface ModeCardProps {
  mode: LockMode;
  /** What it blocks, in one line. */
  line: string;
  /**
   * How many apps are picked. It decides whether icons show and gives the number after them: 6
   * apps show "+2".
   */
  apps: number;
  active: boolean;
  /** Changes after each pick of apps. */
  revision: number;
  /**
   * When left out, the card can't be chosen: the surface is disabled, and the check is dimmed
   * unless the mode is active.
   */
  onSelect?: () => void;
  onEdit: () => void;
  onMore?: () => void;
}

/** A mode to choose for the next lock, with the way to its editor. */
export function ModeCard({ mode, line, apps, active, revision, onSelect, onEdit, onMore }: ModeCardProps) {
  // The flag comes with the mode while the count is handed in apart from it, so both are checked;
  // a set flag with a count of 0 draws nothing.
  const drawsIcons = canDrawBlockedApps && mode.iosSelectionActive && apps > 0;
  // The name and line are hidden from screen readers because the radio's label already speaks
  // them, as in "Deep work. Blocks 3 apps".
  return (
    <View>
      <Press
        role="radio"
        aria-checked={active}
        aria-label={`${mode.name}. ${line}`}
        disabled={!onSelect}
        feedback="tick"
        onPress={onSelect}
        style={[StyleSheet.absoluteFill, styles.surface, active && styles.active]}
        hoveredStyle={styles.hovered}
        pressedStyle={styles.pressed}
      />
      <View style={styles.content}>
        <View aria-hidden style={styles.top}>
          <T v="h3" numberOfLines={1} style={styles.grow}>
            {mode.name}
          </T>
          <View style={!onSelect && !active && styles.closed}>
            <Check on={active} />
          </View>
        </View>
        <View style={styles.bottom}>
          <View aria-hidden style={styles.line}>
            <T v="sub" muted>
              {line}
            </T>
            {drawsIcons && (
              <View style={styles.preview}>
                <BlockedAppsIcons modeId={mode.id} revision={revision} style={styles.icons} />
                {apps > ICONS_SHOWN && (
                  <T v="cap" muted>
                    +{apps - ICONS_SHOWN}
                  </T>
                )}
              </View>
            )}
          </View>
          <View style={styles.buttons}>
            <Press
              aria-label={`Edit ${mode.name}`}
              onPress={onEdit}
              hitSlop={6}
              style={styles.edit}
              hoveredStyle={styles.buttonHovered}
              pressedStyle={styles.faded}
            >
              <T v="sub" accent style={styles.editLabel}>
                Edit
              </T>
            </Press>
            {onMore && <MoreButton label={`More for ${mode.name}`} onPress={onMore} />}
          </View>
        </View>
      </View>
    </View>
  );
}

/**
 * `box-none` on `content` and `bottom` passes taps between their children to the surface, and
 * `none` does the same for the texts and icons. Without these the content would cover the card's
 * press area. The buttons keep the default and take their own taps.
 */
const styles = StyleSheet.create({
  surface: {
    borderRadius: 16,
    borderCurve: 'continuous',
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  active: { borderColor: light.accent },
  hovered: { boxShadow: light.l2 },
  pressed: { transform: [{ scale: 0.99 }] },
  content: { padding: 16, paddingBottom: 12, pointerEvents: 'box-none' },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12, pointerEvents: 'none' },
  grow: { flex: 1, minWidth: 0, pointerEvents: 'none' },
  closed: { opacity: 0.4 },
  // Where it would be narrower, the buttons go under it.
  line: { flexGrow: 1, flexShrink: 1, flexBasis: 100, pointerEvents: 'none' },
  bottom: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    marginTop: 8,
    pointerEvents: 'box-none',
  },
  preview: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
  icons: { width: 130, height: 32 },
  buttons: { flexDirection: 'row', alignSelf: 'flex-end', gap: 8, marginLeft: 'auto' },
  edit: {
    height: 32,
    paddingHorizontal: 14,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: light.accentSoft,
  },
  editLabel: { fontWeight: '600' },
  buttonHovered: { opacity: 0.8 },
  faded: { opacity: 0.6 },
});
