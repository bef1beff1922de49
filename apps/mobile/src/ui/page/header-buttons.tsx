import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { Press } from '../press';
import { light } from '../theme';

export interface HeaderIcon {
  icon: IconName;
  /** Names the button for screen readers, and tells it from the header's others. */
  label: string;
  /** A count shown in a bubble when above 0. */
  badge?: number;
  onPress: () => void;
  /** Shows a spinner in the icon's place and takes no press. */
  busy?: boolean;
}

export interface HeaderAction {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  bold?: boolean;
  /** Shows a spinner in the label's place and takes no press. */
  busy?: boolean;
}

/** What stands at a header's right: icon buttons, else the one text action, else nothing. */
export function HeaderButtons({ icons, right }: { icons?: readonly HeaderIcon[]; right?: HeaderAction }) {
  if (icons?.length)
    return (
      <View style={styles.icons}>
        {icons.map((icon) => (
          <IconButton key={icon.label} {...icon} />
        ))}
      </View>
    );
  return right ? <SheetTextButton {...right} /> : null;
}

function IconButton({ icon, label, badge = 0, onPress, busy }: HeaderIcon) {
  return (
    <Press
      onPress={onPress}
      busy={busy}
      aria-label={badge > 0 ? `${label}, ${badge} new` : label}
      hitSlop={6}
      style={styles.icon}
      hoveredStyle={styles.iconHovered}
      pressedStyle={styles.dimmed}
    >
      {busy ? (
        <ActivityIndicator size={20} color={light.accent} />
      ) : (
        <BrovikIcon name={icon} color={icon === 'back' ? light.accent : light.text2} />
      )}
      {badge > 0 && <Badge count={badge} />}
    </Press>
  );
}

function Badge({ count }: { count: number }) {
  const text = count > 9 ? '9+' : String(count);
  return (
    <View aria-hidden style={[styles.badge, { right: text.length > 1 ? -3 : 1 }]}>
      <Text style={styles.badgeText}>{text}</Text>
    </View>
  );
}

export function SheetTextButton({ label, onPress, disabled, bold, busy }: HeaderAction) {
  return (
    <Press
      aria-label={label}
      onPress={onPress}
      disabled={disabled && !busy}
      busy={busy}
      hitSlop={8}
      style={styles.text}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.dimmed}
    >
      {busy ? (
        <ActivityIndicator size={20} color={light.accent} />
      ) : (
        <Text
          style={[
            styles.textLabel,
            { fontWeight: bold ? '600' : '400', color: disabled ? light.text3 : light.accent },
          ]}
        >
          {label}
        </Text>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', gap: 4, marginRight: 12 },
  icon: { width: 36, height: 36, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  iconHovered: { backgroundColor: light.fill },
  hovered: { opacity: 0.8 },
  dimmed: { opacity: 0.5 },
  badge: {
    position: 'absolute',
    top: 1,
    height: 18,
    minWidth: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.danger,
    boxShadow: `0 0 0 2px ${light.bg}`,
  },
  badgeText: { color: light.text, fontSize: 10, fontWeight: '700', fontVariant: ['tabular-nums'] },
  // Away from the edge, where the ring of the keyboard's focus would be cut off.
  text: { marginHorizontal: 6, paddingHorizontal: 10, paddingVertical: 6, borderRadius: 10 },
  textLabel: { fontSize: 17 },
});
