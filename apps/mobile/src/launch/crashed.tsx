/*
 * Replaces a screen that threw with a message and a button that calls the router's `retry`. The
 * effect depends on the error, so drawing again doesn't report the same one twice, while a
 * different one is reported too.
 */
import type { ErrorBoundaryProps } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { captureError } from '@/api/analytics';
import { Btn, Empty, light } from '@/ui';

/** What is left when a screen throws. */
export function Crashed({ error, retry }: ErrorBoundaryProps) {
  useEffect(() => captureError(error), [error]);
  return (
    <View style={styles.middle}>
      <Empty
        icon="warn"
        title="Something went wrong"
        sub="Your data is safe. Try again."
        action={<Btn kind="secondary" label="Try again" onPress={() => void retry()} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', padding: 16, backgroundColor: light.bg },
});
