/*
 * Turns the options of a stack's screen into the app's own header bar. The title, the left side
 * and the right side are each settled from the options first, with the route's name and a back
 * button as what remains when a screen sets nothing.
 */
import type { NativeStackHeaderProps } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon } from '../icons/icon';
import { Press } from '../press';
import { light } from '../theme';
import { HeaderBar } from './header-bar';

/** The header that a stack shows over a page on the web. */
export const drawnHeader = (props: NativeStackHeaderProps) => <StackHeader {...props} />;

function StackHeader({ back, options, navigation, route }: NativeStackHeaderProps) {
  // `headerTitle` wins over `title`, and `title` over the route's name. A function gets the
  // settled title as its children.
  const { headerTitle, headerLeft, headerRight, headerBackVisible = true, title = route.name } = options;
  const tint = { tintColor: light.accent, canGoBack: !!back };
  // A screen's own `headerLeft` is drawn even with nothing to go back to; the back button needs
  // both a screen below and `headerBackVisible`.
  return (
    <HeaderBar
      title={typeof headerTitle === 'function' ? headerTitle({ children: title }) : (headerTitle ?? title)}
      left={
        <View style={styles.left}>
          {headerLeft
            ? headerLeft({ ...tint, label: back?.title, href: back?.href })
            : back && headerBackVisible && <BackButton onPress={navigation.goBack} />}
        </View>
      }
      right={headerRight?.(tint)}
    />
  );
}

const BackButton = ({ onPress }: { onPress: () => void }) => (
  <Press
    onPress={onPress}
    aria-label="Back"
    style={styles.back}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <BrovikIcon name="back" color={light.accent} />
  </Press>
);

const styles = StyleSheet.create({
  left: { marginLeft: 8 },
  back: {
    width: 36,
    height: 36,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  hovered: { backgroundColor: light.fill },
  pressed: { opacity: 0.5 },
});
