import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRetryHint } from '@/api/last-failure';
import { whenOutdated } from '@/store/when-outdated';

import { Card } from '../card';
import { Btn } from '../controls/button';
import type { IconName } from '../icons/drawings';
import { IconTile } from '../indicators/icon-tile';
import { T } from '../text';
import { useBusy } from '../use-busy';
import { FailureText } from './heard';

export interface EmptyProps {
  icon: IconName;
  title: string;
  sub?: string;
  /** Usually a `Btn`. */
  action?: ReactNode;
  /** What should stand here couldn't be loaded. */
  failed?: boolean;
}

export function Empty({ icon, title, sub, action, failed }: EmptyProps) {
  const Title = failed ? FailureText : T;
  return (
    <Card style={styles.card}>
      <IconTile name={icon} size={44} />
      <Title v="h3" center>
        {title}
      </Title>
      {sub && (
        <T v="cap" muted center>
          {sub}
        </T>
      )}
      {action && <View style={styles.action}>{action}</View>}
    </Card>
  );
}

export interface LoadErrorProps {
  /** Also run when the connection is back. Where it answers when it is done, the button is busy until then. */
  onRetry: () => unknown;
  /** What a press does, where that is more. */
  onPress?: () => unknown;
  /** What could not be loaded, as it stands in a sentence. */
  what?: string;
}

export function LoadError({ onRetry, onPress = onRetry, what = 'this' }: LoadErrorProps) {
  const hint = useRetryHint();
  const [busy, press] = useBusy(onPress);
  useEffect(() => whenOutdated(onRetry), [onRetry]);
  return (
    <Empty
      failed
      icon="warn"
      title={`Couldn't load ${what}`}
      sub={hint}
      action={<Btn kind="secondary" label="Try again" loading={busy} onPress={press} />}
    />
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', alignItems: 'center', gap: 8, paddingVertical: 24 },
  action: { marginTop: 8 },
});
