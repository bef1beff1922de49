/*
 * Shows what stands in for content: skeletons while it loads, a message when there is none, and an
 * error with a retry. The loading can be played again by hand.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Btn, Card, Empty, LinkBtn, LoadError, Reveal, Skeleton, T } from '@/ui';

export function StatesSection() {
  // Serves as the key of Loading. A new number makes React drop the old one and mount another,
  // whose state starts at not ready.
  const [round, setRound] = useState(0);
  return (
    <>
      <Loading key={round} />
      <LinkBtn label="Load again" icon="repeat" onPress={() => setRound(round + 1)} />
      <View style={styles.line}>
        <Skeleton round height={40} />
        <View style={styles.fill}>
          <Skeleton slot={22} height={14} width="70%" radius={7} />
          <Skeleton slot={18} height={11} width="40%" radius={6} />
        </View>
      </View>
      <Empty
        icon="users"
        title="No friends yet"
        sub="Invite one, and you see each other's climb."
        action={<Btn label="Invite a friend" icon="share" />}
      />
      <LoadError what="your workouts" onRetry={() => {}} />
    </>
  );
}

/**
 * Plays one load from start to end. It has no way back to its skeleton except being mounted anew.
 */
function Loading() {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), 800);
    // Without this, a press on "Load again" within the 800 ms would leave the old timer running
    // for a component that is gone.
    return () => clearTimeout(timer);
  }, []);
  return (
    <Reveal ready={ready} skeleton={<Skeleton height={90} />}>
      <Card>
        <T v="h3">It is here</T>
        <T muted>After 800 ms, in place of its skeleton</T>
      </Card>
    </Reveal>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
});
