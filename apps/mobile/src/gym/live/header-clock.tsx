import { StyleSheet } from 'react-native';

import { fmtClock } from '@/gym/session';
import { T, Title, useNow } from '@/ui';

/** The workout's name, and how long it has run. */
export function HeaderClock({ title, startedAt }: { title: string; startedAt: number }) {
  const now = useNow(1000);
  return (
    <Title v="h3" numberOfLines={1} center>
      {title}
      <T num muted style={styles.clock}>{` · ${fmtClock((now - startedAt) / 1000)}`}</T>
    </Title>
  );
}

const styles = StyleSheet.create({ clock: { fontWeight: '400' } });
