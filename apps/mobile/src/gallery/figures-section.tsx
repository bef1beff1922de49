/*
 * Shows the brand's drawings in one row, then the pair of body figures twice: shaded by intensity,
 * and filled with colours chosen by name.
 */
import { StyleSheet } from 'react-native';

import { Card, light } from '@/ui';
import { GoatClimb } from '@/ui/brand/goat-climb';
import { GoatDisc } from '@/ui/brand/goat-glyph';
import { RoziDeri } from '@/ui/brand/rozi-deri';
import { VeravMark } from '@/ui/brand/verav-mark';
import { BodyPair } from '@/ui/figures';

/**
 * Strengths from 0 to 1, with two equal ones and a zero among them. Muscles that aren't named
 * here, such as the glutes, are given no value at all.
 */
const trained = { chest: 1, delts: 0.55, triceps: 0.55, quads: 0.3, lats: 0.8, abs: 0 };

export const FiguresSection = () => (
  <>
    <Card style={styles.row}>
      <GoatClimb />
      <VeravMark size={72} />
      <GoatDisc />
      <RoziDeri color={light.accent} />
    </Card>
    <Card>
      <BodyPair intensity={trained} />
    </Card>
    <Card>
      <BodyPair sex="female" fills={{ glutes: light.ok, hamstrings: light.water }} />
    </Card>
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
});
