import { StyleSheet, View } from 'react-native';

import { Overlay } from '@/ui/overlay/overlay';

/** Takes every press and key while the workout is saved: a set checked now would not be in it. */
export const SavingVeil = () => (
  <Overlay label="Saving your workout" onRequestClose={() => {}}>
    <View aria-busy style={styles.veil} />
  </Overlay>
);

const styles = StyleSheet.create({ veil: { flex: 1 } });
