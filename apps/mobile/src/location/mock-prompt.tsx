/*
 * Imitates the system's question with plain views: texts, a map for the first step, then the
 * buttons. Nothing in it can be pressed; the caller wraps it for that. It reports where its
 * buttons begin, because the texts wrap differently with width and font size and the arrow needs
 * the real position.
 */
import { StyleSheet, Text, useColorScheme, View } from 'react-native';

import { BUTTON_GAP, BUTTON_HEIGHT } from './explainer-layout';
import { PROMPTS } from './explainer-words';
import type { LocationAskStep } from './location-ask';
import { MockMap } from './mock-map';
import { promptColors } from './prompt-colors';

export interface MockPromptProps {
  step: LocationAskStep;
  /**
   * Passed on to the map as well, which needs a number to scale its shapes.
   */
  width: number;
  /** Tells how far below the card's top its buttons begin. */
  onButtons: (top: number) => void;
}

/** The system's location question, as the phone will show it. */
export function MockPrompt({ step, width, onButtons }: MockPromptProps) {
  // Anything but "dark", including no known scheme, gets the light colours.
  const colors = promptColors[useColorScheme() === 'dark' ? 'dark' : 'light'];
  const { title, message, buttons } = PROMPTS[step];
  // Only the first question has a map. Without one the buttons need less margin, since the texts
  // bring their own padding below.
  const hasMap = step === 'whileUsing';
  // onLayout measures y against the card, the direct parent; another view between them would shift
  // the arrow. A label too long for its button shrinks to no less than 70 %.
  return (
    <View style={[styles.shadow, { width }]}>
      <View style={[styles.card, { backgroundColor: colors.card }]}>
        <View style={styles.texts}>
          <Text style={[styles.title, { color: colors.title }]}>{title}</Text>
          <Text style={[styles.message, { color: colors.message }]}>{message}</Text>
        </View>
        {hasMap && <MockMap width={width} colors={colors} />}
        <View
          onLayout={({ nativeEvent }) => onButtons(nativeEvent.layout.y)}
          style={[styles.buttons, { marginTop: hasMap ? 14 : 4 }]}
        >
          {buttons.map((label) => (
            <View key={label} style={[styles.button, { backgroundColor: colors.button }]}>
              <Text
                numberOfLines={1}
                adjustsFontSizeToFit
                minimumFontScale={0.7}
                style={[styles.label, { color: colors.label }]}
              >
                {label}
              </Text>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * The card clips the map to its round corners, while the shadow sits on the view outside that
 * clip. Button height and gap are shared with the arrow's sums, so change them only in
 * explainer-layout.
 */
const styles = StyleSheet.create({
  shadow: { borderRadius: 32, borderCurve: 'continuous', boxShadow: '0 12px 24px rgba(0,0,0,0.18)' },
  card: { borderRadius: 32, borderCurve: 'continuous', overflow: 'hidden' },
  texts: { gap: 6, paddingTop: 22, paddingHorizontal: 26, paddingBottom: 16 },
  title: { fontSize: 17, lineHeight: 22, fontWeight: '600' },
  message: { fontSize: 15, lineHeight: 20 },
  buttons: { gap: BUTTON_GAP, marginHorizontal: 14, marginBottom: 15 },
  button: {
    height: BUTTON_HEIGHT,
    paddingHorizontal: 12,
    borderRadius: BUTTON_HEIGHT / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontSize: 17, lineHeight: 22, fontWeight: '500' },
});
