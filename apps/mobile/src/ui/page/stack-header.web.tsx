import type { NativeStackHeaderProps } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon } from '../icons/icon';
import { Press } from '../press';
import { T } from '../text';
import { light } from '../theme';

/** The header that a stack shows over a page on the web. */
export const drawnHeader = (props: NativeStackHeaderProps) => <StackHeader {...props} />;

function StackHeader({ back, options, navigation, route }: NativeStackHeaderProps) {
  const { headerTitle, headerLeft, headerRight, title = route.name } = options;
  const tint = { tintColor: light.accent, canGoBack: !!back };
  return (
    <HeaderBar
      title={typeof headerTitle === 'function' ? headerTitle({ children: title }) : (headerTitle ?? title)}
      left={
        headerLeft
          ? headerLeft({ ...tint, label: back?.title, href: back?.href })
          : back && <HeaderLead icon="back" label="Back" onPress={navigation.goBack} />
      }
      right={headerRight?.(tint)}
    />
  );
}

interface HeaderBarProps {
  title: ReactNode;
  left?: ReactNode;
  right?: ReactNode;
}

export function HeaderBar({ title, left, right }: HeaderBarProps) {
  return (
    <View style={styles.bar}>
      <View style={styles.side}>{left}</View>
      {typeof title === 'string' ? (
        <T v="h3" role="heading" aria-level={1} numberOfLines={1} center style={styles.title}>
          {title}
        </T>
      ) : (
        title
      )}
      <View style={[styles.side, styles.end]}>{right}</View>
    </View>
  );
}

interface HeaderLeadProps {
  icon: 'back' | 'x';
  label: string;
  onPress: () => void;
}

export const HeaderLead = ({ icon, label, onPress }: HeaderLeadProps) => (
  <Press
    onPress={onPress}
    aria-label={label}
    hitSlop={6}
    style={styles.lead}
    hoveredStyle={styles.leadHovered}
    pressedStyle={styles.leadPressed}
  >
    <BrovikIcon name={icon} color={light.accent} />
  </Press>
);

const styles = StyleSheet.create({
  bar: { height: 52, flexDirection: 'row', alignItems: 'center', backgroundColor: light.bg },
  side: { flexGrow: 1, flexBasis: 0, flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  title: { flexShrink: 1, paddingHorizontal: 4 },
  lead: {
    width: 36,
    height: 36,
    marginLeft: 8,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  leadHovered: { backgroundColor: light.fill },
  leadPressed: { opacity: 0.5 },
});
