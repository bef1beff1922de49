/*
 * Lays ready-made tool elements out on a card, with a hairline before each row and each tool
 * except the first. How many share a row is up to toolRows; the tools' own keys identify both
 * cells and rows, so they must be present and unique.
 */
import { Fragment, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { light } from '@/ui';
import { HAIRLINE } from '@/ui/theme';

import { toolRows } from './home-view';

/** The home's tools on one card, in rows with lines between them. */
export const ToolsGrid = ({ tools }: { tools: readonly ReactElement[] }) => (
  <View style={styles.card}>
    {toolRows(tools).map((row, index) => (
      <Fragment key={row[0]?.key}>
        {index > 0 && <View style={styles.across} />}
        <View style={styles.row}>
          {row.map((tool, at) => (
            <Fragment key={tool.key}>
              {at > 0 && <View style={styles.down} />}
              {tool}
            </Fragment>
          ))}
        </View>
      </Fragment>
    ))}
  </View>
);

/**
 * Hidden overflow cuts the lines and the tools' pressed backgrounds off at the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: 16,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  row: { flexDirection: 'row' },
  across: { height: HAIRLINE, backgroundColor: light.hairline },
  down: { width: HAIRLINE, backgroundColor: light.hairline },
});
