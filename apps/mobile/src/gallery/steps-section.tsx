/*
 * Shows the parts that the onboarding steps are built from: a question that rises in, tiles to
 * choose from, a large value over its slider, a number that counts up and cards that come in one
 * by one. The choice and the hours are local state, and nothing is saved.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card, Press, Slider, T } from '@/ui';
import {
  BigValue,
  Caption,
  PhotoFrame,
  Rise,
  Stagger,
  StaticVerav,
  Tile,
  Tiles,
  useCountUp,
} from '@/ui/onboarding-kit';

export function StepsSection() {
  // Holds the title of the chosen tile, so it has to match one of the titles below. The Sleep tile
  // isn't tied to it and can't be chosen.
  const [chosen, setChosen] = useState('Stronger');
  // The slider sets it and the large value shows it, so the two move together.
  const [hours, setHours] = useState(4);
  return (
    <>
      <Rise>
        <T v="q">What do you want to work on?</T>
      </Rise>
      <Tiles>
        {(['Stronger', 'Leaner'] as const).map((title) => (
          <Tile
            key={title}
            icon={title === 'Stronger' ? 'dumbbell' : 'flame'}
            title={title}
            sub="A plan for the gym"
            on={chosen === title}
            onPress={() => setChosen(title)}
          />
        ))}
        <Tile icon="moon" title="Sleep" sub="Better nights" soon />
      </Tiles>
      <BigValue value={hours} unit="h a day" />
      <Slider value={hours} min={1} max={10} onChange={setHours} />
      <Caption>You can change this later.</Caption>
      <CountUp />
      <View style={styles.centred}>
        <StaticVerav />
      </View>
      <Card style={styles.row}>
        <StaticVerav size={64} ring={false} />
        <PhotoFrame width={90} height={120} locked />
      </Card>
      <Stagger>
        {['First', 'Second', 'Third'].map((name) => (
          <Card key={name}>
            <T>{name}</T>
          </Card>
        ))}
      </Stagger>
    </>
  );
}

/**
 * Has its own state, so a press renders this line again and leaves the entrances around it alone.
 */
function CountUp() {
  // Starts on a fraction, so that the decimals show as well: the first press goes from 3.8 to 4.8.
  const [value, setValue] = useState(3.8);
  return (
    <Press onPress={() => setValue((now) => now + 1)}>
      <T center>{useCountUp(value)} years</T>
    </Press>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
});
