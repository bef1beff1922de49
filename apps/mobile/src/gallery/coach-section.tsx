import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui';
import { CoachAvatar, CoachMark } from '@/ui/coach/coach-avatar';

const poses = ['wave', 'point', 'celebrate'] as const;

export const CoachSection = () => (
  <>
    <Card style={styles.row}>
      <CoachAvatar size={120} />
      <CoachAvatar pose="think" />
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
});
