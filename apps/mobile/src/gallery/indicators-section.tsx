/*
 * Shows the parts that display a figure or a state, from stats and pills to progress bars, rings
 * and avatars. Most of their values are fixed and sit at the edges of a range, where a drawing is
 * likeliest to go wrong. Only the number of minutes changes, at the press of a button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar, Btn, Card, IconTile, MacroBar, Num, Pill, ProgressBar, Ring, Stats, T } from '@/ui';

export function IndicatorsSection() {
  // Grows by five with each press, from 45 to 50 and on without an upper end, which shows how Num
  // takes a change of value.
  const [minutes, setMinutes] = useState(45);
  // The macro bars stand below, at and above their target: 62.4 of 150.5, 240 of 240 and 120 of
  // 70. The rings include an empty one, a full one and one at 0.05, and one avatar has a name of
  // spaces alone.
  return (
    <>
      <Stats
        items={[
          { value: 12, label: 'Streak' },
          { value: '2 h 10 m', label: 'Today' },
          { value: '1,204,300', label: 'Steps' },
        ]}
      />
      <Card style={styles.centre}>
        <Num value={minutes} suffix="min" />
        <Btn kind="secondary" icon="plus" label="Five more" onPress={() => setMinutes(minutes + 5)} />
      </Card>
      <View style={styles.line}>
        <Pill label="Accent" />
        <Pill kind="ok" label="On target" icon="check" />
        <Pill kind="warn" label="Over" />
        <Pill kind="muted" label="Paused" />
      </View>
      <Card style={styles.column}>
        <ProgressBar value={0.62} />
        <MacroBar label="Protein" value={62.4} target={150.5} />
        <MacroBar label="Carbs" value={240} target={240} />
        <MacroBar label="Fat" value={120} target={70} />
      </Card>
      <Card style={[styles.line, styles.spread]}>
        <Ring size={96} value={0.68}>
          <T v="h2" num>
            68
          </T>
        </Ring>
        <Ring size={64} stroke={6} value={0} />
        <Ring size={64} stroke={6} value={1} />
        <Ring size={44} stroke={5} value={0.05} />
      </Card>
      <View style={styles.line}>
        <Avatar name="Mara" />
        <Avatar name="jonas" me />
        <Avatar name="  " />
        <Avatar name="Ada" size={56} />
        <IconTile name="dumbbell" />
        <IconTile name="flame" size={44} />
        <IconTile name="flame" size={44} busy />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  centre: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 8 },
  spread: { justifyContent: 'space-between' },
});
