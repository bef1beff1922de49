import { StyleSheet, View } from 'react-native';

import { fmtClock } from '@/gym/session';
import { T, Title, useNow } from '@/ui';

import { useLive } from './live-store';
import { endOf } from './session-reading';

/** The workout's name, and how long it has run. A long name makes room for the clock. */
export function HeaderClock({ title, startedAt }: { title: string; startedAt: number }) {
  const now = useNow(1000);
  const { session } = useLive.getState();
  const end = session ? endOf(session, now) : now;
  return (
    <View style={styles.line}>
      <Title v="h3" numberOfLines={1} style={styles.name}>
        {title}
      </Title>
      <T num muted style={styles.clock}>{` · ${fmtClock((end - startedAt) / 1000)}`}</T>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', maxWidth: '100%' },
  name: { flexShrink: 1, minWidth: 0 },
  clock: { flexShrink: 0 },
});
