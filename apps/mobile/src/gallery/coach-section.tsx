/*
 * Shows the coach's avatar at its default size, at 72 and at 150, beside two controls that are
 * switched by hand.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui';
import { BrovikBlock, CoachAvatar, CoachMark, MicButton } from '@/ui/first-kit';

/**
 * Each is shown large on a card of its own and serves as that card's key. The "think" pose appears
 * only in the small row.
 */
const poses = ['wave', 'point', 'celebrate'] as const;

export const CoachSection = () => (
  <>
    <Controls />
    <Card style={styles.row}>
      <CoachAvatar />
      <CoachAvatar pose="think" size={72} />
      <CoachMark />
    </Card>
    {poses.map((pose) => (
      <Card key={pose}>
        <View style={styles.row}>
          <CoachAvatar pose={pose} size={150} />
        </View>
      </Card>
    ))}
  </>
);

/**
 * Keeps the state of both controls to itself, so that switching one doesn't render the avatars
 * again.
 */
function Controls() {
  const [held, setHeld] = useState(false);
  const [listening, setListening] = useState(false);
  return (
    <Card style={styles.row}>
      <BrovikBlock active={held} onHoldComplete={() => setHeld((now) => !now)} />
      <MicButton active={listening} onPress={() => setListening((now) => !now)} />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
});
