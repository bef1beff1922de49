/*
 * Draws a header of fixed height from a title and what stands at either side. A text title becomes
 * a heading cut to one line, while an element is drawn as it is. The `headerBar` mark lets the
 * web's focus keeping count a control in here as the page's, though it stands outside of it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { light } from '../theme';
import { Title } from '../title';

export interface HeaderBarProps {
  title: ReactNode;
  left?: ReactNode;
  right?: ReactNode;
}

/** A header as the app draws it itself, where no phone's stack does. */
export const HeaderBar = ({ title, left, right }: HeaderBarProps) => (
  <View dataSet={{ headerBar: '' }} style={styles.bar}>
    <View style={styles.side}>{left}</View>
    <View style={styles.title}>
      {title && typeof title === 'string' ? (
        <Title v="h3" numberOfLines={1} center>
          {title}
        </Title>
      ) : (
        title || null
      )}
    </View>
    <View style={[styles.side, styles.end]}>{right}</View>
  </View>
);

const styles = StyleSheet.create({
  bar: { height: 52, alignItems: 'center', alignContent: 'center', backgroundColor: light.bg },
  side: { flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  title: { paddingHorizontal: 4 },
});
