/*
 * Shows a focused text field in place of the wheels and hands its text to `onDone` a single time.
 * Submitting, leaving the field and Escape all go through `finish`, and the first of them wins.
 * The text isn't checked here; the caller decides whether it is a time.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NumberInput } from '../controls/number-input';
import { T } from '../text';
import { light } from '../theme';
import { WHEEL_HEIGHT } from './wheel-size';

type TypedTimeProps = {
  placeholder: string;
  label: string;
  /** Called once, whether the field was submitted or left; without a text where Escape took it back. */
  onDone: (text: string) => void;
};

export function TypedTime({ placeholder, label, onDone }: TypedTimeProps) {
  const [text, setText] = useState('');
  // A ref and not state, because a blur can follow a submit before the next render and must
  // already see it.
  const done = useRef(false);
  const finish = (typed: string) => {
    if (done.current) return;
    // Set before `onDone`, which may remove the field and so cause a blur. After Escape, such a
    // blur can't deliver the typed text any more.
    done.current = true;
    onDone(typed);
  };
  return (
    <View style={styles.box}>
      <NumberInput
        autoFocus
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => finish(text)}
        onBlur={() => finish(text)}
        onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Escape' && finish('')}
        placeholder={placeholder}
        placeholderTextColor={light.text3}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        aria-label={label}
        style={styles.field}
      />
      <T v="cap" muted>
        Like 6:45 am or 18:45
      </T>
    </View>
  );
}

const styles = StyleSheet.create({
  // Room for the focus ring.
  box: {
    height: WHEEL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 6,
  },
  field: {
    width: '100%',
    paddingVertical: 4,
    borderRadius: 12,
    textAlign: 'center',
    fontSize: 40,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: light.text,
  },
});
