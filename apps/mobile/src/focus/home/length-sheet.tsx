/*
 * Sets the length of the next lock-in on a ruler and, where a Block is paired, what ends it. The
 * ruler moves only a local length, which is stored when a button at the bottom is pressed; the
 * choice of ending is stored at once. No end time is 0 on the ruler but null in the store.
 */
import { lockEndLabel } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LENGTH_MAX, LENGTH_STEP, lengthWords, useLockLength } from '@/focus/session/lock-length';
import { useHasBlock } from '@/focus/session/use-has-block';
import { useStore } from '@/store';
import { Btn, LinkBtn, Ruler, Seg, SheetBody, T, Title, useCloseTo, useNow } from '@/ui';

const ENDINGS = [
  { value: 'block', label: 'Your Block' },
  { value: 'you', label: 'When you say' },
] as const;

/** How long the next lock-in lasts, and what ends it. */
export function LengthSheet() {
  const { minutes, anytime, setMinutes, setAnytime } = useLockLength();
  const paired = useHasBlock('lock');
  const linked = useStore((state) => !!state.lockState?.desktopLinked);
  // Read once, when the sheet opens. With no length stored the ruler starts at an hour, not at 0.
  const [length, setLength] = useState(minutes ?? 60);
  const close = useCloseTo('/lock');
  // Brings a new time each minute, so the end told below keeps up with the clock.
  const now = useNow(60_000);

  const choose = (chosen: number | null) => {
    setMinutes(chosen);
    close();
  };
  const words = length > 0 ? lengthWords(length) : 'Until you stop';
  // A length above 0 decides alone, whatever ending is chosen: 60 at 7:01 adds 3,600,000 ms and
  // tells 8:01. At 0 the Block ends the lock if it is paired and End wasn't chosen.
  const end =
    length > 0
      ? `Ends at ${lockEndLabel(now + length * 60_000)}`
      : paired && !anytime
        ? 'Ends when you tap your Block'
        : 'Ends when you tap End';
  // Major marks fall on full hours, since 60 / LENGTH_STEP steps make 60 minutes, and 120 is
  // labelled 2h. Done turns 0 into null.
  return (
    <SheetBody>
      <View style={styles.readout}>
        <Title v="sub" muted>
          Lock for
        </Title>
        <T v="big" numberOfLines={1} adjustsFontSizeToFit style={styles.length}>
          {words}
        </T>
        <T v="sub" muted num>
          {end}
        </T>
      </View>
      <Ruler
        aria-label="Lock length"
        aria-valuetext={`${words}. ${end}`}
        value={length}
        min={0}
        max={LENGTH_MAX}
        step={LENGTH_STEP}
        major={60 / LENGTH_STEP}
        format={(value) => `${value / 60}h`}
        onChange={setLength}
      />
      <T v="cap" muted center>
        Drag to change · up to 24 hours
      </T>
      {paired && (
        <View style={styles.ending}>
          <T v="h3">How it ends</T>
          <Seg
            aria-label="How it ends"
            items={ENDINGS}
            value={anytime ? 'you' : 'block'}
            onChange={(ending) => setAnytime(ending === 'you')}
          />
          <T v="cap" muted>
            {anytime
              ? `An End button on Focus${linked ? ' and on your computer' : ''} ends it. No Block needed.`
              : 'There is no End button: your Block ends it.'}
          </T>
        </View>
      )}
      <Btn label="Done" onPress={() => choose(length || null)} />
      <LinkBtn label="Until you stop" onPress={() => choose(null)} />
    </SheetBody>
  );
}

const styles = StyleSheet.create({
  readout: { alignItems: 'center', gap: 2 },
  length: { fontSize: 44, lineHeight: 54, fontWeight: '600' },
  ending: { gap: 10 },
});
