import { StyleSheet, View } from 'react-native';

import { fmtClock } from '@/gym/session';
import { T, Title, useNow } from '@/ui';

/** The workout's name, and how long it has run. A long name makes room for the clock. */
export function HeaderClock({ title, startedAt }: { title: string; startedAt: number }) {
  const now = useNow(1000);
  return (
    <View style={styles.line}>
      <Title v="h3" numberOfLines={1} style={styles.name}>
        {title}
      </Title>
      <T num muted style={styles.clock}>{` · ${fmtClock((now - startedAt) / 1000)}`}</T>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', maxWidth: '100%' },
  name: { flexShrink: 1, minWidth: 0 },
  clock: { flexShrink: 0 },
});
