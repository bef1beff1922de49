/*
 * Asks for a zip code and looks it up as soon as its last digit is typed, without a press. The
 * hook holds the text and the status, and writes the outcome to the plan store: the lookup itself,
 * and the code with its city and state in the draft. The screen lets the user go on once a lookup
 * has ended in anything but an unknown code. What is typed goes into an invisible field, and the
 * digits seen are drawn from the cleaned text.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, type TextInput, View } from 'react-native';

import { isGone } from '@/api/req';
import { BrovikIcon, Btn, haptic, LinkBtn, light, NumberInput, Pill, Press, T } from '@/ui';

import { mealApi } from '../../plan/plan-api';
import { useMealPlan } from '../../plan/plan-store';
import { Glow } from '../glow';

/**
 * The cut of the typed text, the start of the lookup, the number of places drawn and the field's
 * limit all hang on this one value.
 */
const LENGTH = 5;

/**
 * A lookup that failed for another reason than an unknown code also ends as 'found', so a lost
 * connection doesn't hold the user up.
 */
type Status = 'typing' | 'looking' | 'found' | 'unknown';

/** Looks a typed code up; an answer for a code that is no longer typed changes nothing. */
function useZip() {
  const { draft, setDraft, setZip } = useMealPlan();
  const [text, setText] = useState(draft.zip ?? '');
  // A code already in the draft opens as found, without a second lookup, so the button works at
  // once.
  const [status, setStatus] = useState<Status>(draft.zip ? 'found' : 'typing');
  // A running lookup still sees the text of the render that started it; the ref gives it the text
  // of now.
  const typed = useRef(text);

  async function look(zip: string) {
    setStatus('looking');
    // Three outcomes: the place, 'unknown' when the error says the code is gone, and undefined for
    // every other failure.
    const answer = await mealApi.zip(zip).catch((error) => (isGone(error) ? 'unknown' : undefined));
    // With 10001 sent and its last digit deleted meanwhile, this holds 1000 and the answer is
    // dropped. The status is left alone, as the later typing has set it already.
    if (typed.current !== zip) return;
    if (answer === 'unknown') {
      haptic.warning();
      setStatus('unknown');
      return;
    }
    // Without an answer the code is kept, and the stores aren't sorted by it.
    if (answer) haptic.success();
    setZip(answer ?? null);
    // City and state are passed even when undefined, so that those of an earlier code don't stay
    // beside the new one.
    setDraft({ zip, city: answer?.city, state: answer?.state });
    setStatus('found');
  }

  function type(raw: string) {
    // Pasted text is cleaned before it is cut: "1000-12" becomes 100012, then 10001.
    const digits = raw.replace(/\D/g, '').slice(0, LENGTH);
    // A letter or a surplus digit leaves the digits as they were and ends here, without a tick or
    // another lookup.
    if (digits === typed.current) return;
    haptic.tick();
    typed.current = digits;
    setText(digits);
    if (digits.length === LENGTH) void look(digits);
    else setStatus('typing');
  }

  // While a new code is typed the draft still holds the last one, so the place shows only when
  // both agree.
  const place =
    status === 'found' && draft.zip === text && draft.city && draft.state
      ? `${draft.city}, ${draft.state}`
      : undefined;
  /** What is still being looked up doesn't matter any more either. */
  function skip() {
    // The code that a running lookup was given is never empty, so its comparison fails and a late
    // answer can't refill the cleared draft.
    typed.current = '';
    setText('');
    setStatus('typing');
    setZip(null);
    setDraft({ zip: undefined, city: undefined, state: undefined });
  }
  return { text, status, place, type, skip };
}

interface ZipStepProps {
  editing: boolean;
  saving: boolean;
  next: () => void;
}

export function ZipStep({ editing, saving, next }: ZipStepProps) {
  const { text, status, place, type, skip } = useZip();
  const isFound = status === 'found' && text.length === LENGTH;
  return (
    <View style={styles.step}>
      <Digits text={text} onType={type} onEnter={() => isFound && !saving && next()} />
      <View aria-live="polite" style={styles.status}>
        {status === 'looking' && <ActivityIndicator color={light.accent} />}
        {status === 'unknown' && (
          <T v="sub" style={styles.unknown}>
            We couldn't find that zip code.
          </T>
        )}
        {place && (
          <View>
            <Pill icon="map" label={place} />
          </View>
        )}
      </View>
      <View style={styles.privacy}>
        <BrovikIcon name="shield" size={16} color={light.text2} />
        <T v="cap" muted>
          <T v="cap" style={styles.bold}>
            Stays on your account.
          </T>
          {' Only used to sort stores.'}
        </T>
      </View>
      <View style={styles.buttons}>
        <Btn label={editing ? 'Save' : 'Continue'} disabled={!isFound} loading={saving} onPress={next} />
        {!editing && (
          <LinkBtn
            label="Skip, show every store"
            onPress={() => {
              skip();
              next();
            }}
          />
        )}
      </View>
    </View>
  );
}

interface DigitsProps {
  text: string;
  /**
   * Gets the field's raw text; the caller cleans it and hands it back as the text.
   */
  onType: (text: string) => void;
  onEnter: () => void;
}

/** Five places, and all of them one button: it brings up the hidden field that takes what is typed. */
function Digits({ text, onType, onEnter }: DigitsProps) {
  const field = useRef<TextInput>(null);
  // The underlined place is the next to fill: after three digits it is index 3, the fourth. With
  // all five typed the minimum keeps it at index 4, the last. The spoken name parts the digits
  // with spaces, so 10001 is given as "1 0 0 0 1".
  return (
    <View style={styles.digits}>
      <View style={styles.glow}>
        <Glow size={260} />
      </View>
      {Array.from({ length: LENGTH }, (_, at) => (
        <View key={at} style={[styles.place, at === Math.min(text.length, LENGTH - 1) && styles.next]}>
          <T v="big" num style={[styles.digit, at >= text.length && styles.empty]}>
            {text[at] ?? '0'}
          </T>
        </View>
      ))}
      <NumberInput
        ref={field}
        aria-label="Zip code"
        autoFocus
        caretHidden
        autoComplete="postal-code"
        inputMode="numeric"
        maxLength={LENGTH}
        value={text}
        onChangeText={onType}
        onSubmitEditing={onEnter}
        style={styles.field}
      />
      <Press
        feedback={null}
        // The keyboard is in the field itself.
        tabIndex={-1}
        aria-label={['Zip code', ...text].join(' ')}
        onPress={() => field.current?.focus()}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

/**
 * The status row keeps a height of 26 when empty, so a spinner or a short message doesn't push
 * down what is below.
 */
const styles = StyleSheet.create({
  step: { gap: 16 },
  digits: { height: 200, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  glow: { position: 'absolute' },
  place: { borderBottomWidth: 3, borderColor: 'transparent' },
  next: { borderColor: light.accent },
  digit: { fontWeight: '600' },
  empty: { color: light.track },
  field: { position: 'absolute', width: '100%', height: '100%', opacity: 0 },
  status: { minHeight: 26, alignItems: 'center', justifyContent: 'center' },
  unknown: { color: light.danger },
  privacy: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  bold: { fontWeight: '700' },
  buttons: { gap: 12, marginTop: 8 },
});
