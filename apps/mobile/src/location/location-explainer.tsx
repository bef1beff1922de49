/*
 * Lays out the heading, the instruction, the pointed mock and a Continue button for one location
 * ask. The mock and the button both lead to go, which answers the ask once.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Btn, haptic, light, T, Title } from '@/ui';

import { footnoteOf, headingOf, INSTRUCTIONS } from './explainer-words';
import type { LocationAsk } from './location-ask';
import { PointedPrompt } from './pointed-prompt';

/** Shows which button of the system's location question to choose, before that question comes. */
export default function LocationExplainer({ ask }: { ask: LocationAsk }) {
  const insets = useSafeAreaInsets();
  // Keeps the answered ask itself, not a flag: when a new ask arrives the comparison fails and the
  // buttons work again without a reset.
  const [answered, setAnswered] = useState<LocationAsk>();
  const busy = answered === ask;
  const { step } = ask;

  const before = useRef(step);
  useEffect(() => {
    // Felt only when the second step follows the first on this screen, not when the explainer
    // opens at "always".
    if (before.current === 'whileUsing' && step === 'always') haptic.success();
    before.current = step;
  }, [step]);

  const go = () => {
    // The state disables both ways on, so one ask is answered once.
    if (busy) return;
    setAnswered(ask);
    ask.go();
  };
  const [intro, button, outro] = INSTRUCTIONS[step];
  return (
    <View style={[styles.screen, { paddingTop: insets.top + 20, paddingBottom: insets.bottom + 12 }]}>
      <View style={styles.head}>
        <Title>{headingOf(ask)}</Title>
        <T muted>
          {intro}
          <T muted style={styles.button}>
            {button}
          </T>
          {outro}
        </T>
      </View>
      <PointedPrompt key={step} step={step} busy={busy} onPress={go} />
      <T v="cap" muted center>
        {footnoteOf(ask)}
      </T>
      <Btn label="Continue" disabled={busy} onPress={go} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 16, paddingHorizontal: 20, backgroundColor: light.bg },
  head: { gap: 6 },
  button: { fontWeight: '600' },
});
