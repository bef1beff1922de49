/*
 * Puts ready-made rows on one unpadded card with an inset hairline before each row but the first,
 * so a single row or an empty list gets no line.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card, HAIRLINE, light } from '@/ui';

/** Rows without icons on one card. */
export const RowsCard = ({ rows }: { rows: readonly ReactNode[] }) => (
  <Card padded={false} style={styles.card}>
    {rows.map((row, index) => (
      <Fragment key={index}>
        {index > 0 && <View style={styles.line} />}
        {row}
      </Fragment>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  card: { borderWidth: 0, overflow: 'hidden' },
  line: { height: HAIRLINE, marginLeft: 16, backgroundColor: light.hairline },
});
