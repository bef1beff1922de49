import { StyleSheet } from 'react-native';

import { Card, IconTile, Title } from '@/ui';

import { TallSheet } from './tall-sheet';

/** In place of a sheet whose exercise was removed, or whose workout has ended. */
export const Gone = () => (
  <TallSheet>
    <Card style={styles.card}>
      <IconTile name="dumbbell" size={44} />
      <Title v="h3" center>
        That lift isn't in this workout
      </Title>
    </Card>
  </TallSheet>
);

const styles = StyleSheet.create({ card: { alignItems: 'center', gap: 8, paddingVertical: 24 } });
