/*
 * Draws a round badge for a person that needs nothing but a name, with the photo as an optional
 * layer that fills the circle and is clipped to it.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Photo, type PhotoSource } from '../photo';
import { light } from '../theme';

export interface AvatarProps {
  name: string;
  /** The user's own. */
  me?: boolean;
  size?: number;
  photo?: PhotoSource;
}

/** A person: their photo over their initial. */
export const Avatar = ({ name, me = false, size = 36, photo }: AvatarProps) => (
  <View
    style={[
      styles.circle,
      { width: size, height: size, borderRadius: size / 2, backgroundColor: me ? light.track : light.sunken },
    ]}
  >
    <Text aria-hidden style={[styles.initial, { fontSize: size * 0.39 }]}>
      {initial(name)}
    </Text>
    {photo && <Photo source={photo} style={StyleSheet.absoluteFill} />}
  </View>
);

/**
 * Spreading splits by code point, not by UTF-16 unit, so an emoji such as 🐐 isn't cut in half. A
 * blank name has no first character and gives '?'.
 */
const initial = (name: string) => [...name.trim()][0]?.toUpperCase() ?? '?';

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  initial: { fontWeight: '600', color: light.text },
});
