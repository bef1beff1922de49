/*
 * Turns the callbacks of the voice engine into React state for one text field. A start asks for
 * permission, runs the engine and shows partial text; the utterance is handed over only when the
 * engine reports its end. The `phase` ref decides what a call may do, because it changes at once
 * and can be read from async code after unmounting, while `recording` is for display.
 */
import { useEffect, useRef, useState } from 'react';
import { Linking } from 'react-native';

import { getVoiceEngine, requestSpeechPermission, voiceAvailable } from '@/native/voice-engine';

import { showAlert } from '../alert';
import { haptic } from '../haptic';

/** Joins what was typed and what was said. */
export const appendTranscript = (a: string, b: string) => [a.trim(), b.trim()].filter(Boolean).join(' ');

type Listener = (text: string) => void;

/** Dictation into one text field. `onFinal` gets the whole utterance, `onPartial` what is understood so far. */
export function useDictation(onFinal?: Listener, onPartial?: Listener) {
  const supported = voiceAvailable();
  const [recording, setRecording] = useState(false);
  const [partial, setPartial] = useState('');
  const [error, setError] = useState<string>();

  // The engine keeps its callbacks through many renders. Reading the listeners from a ref gives it
  // the latest ones, not those of the render in which recording began.
  const listeners = useRef({ onFinal, onPartial });
  useEffect(() => {
    listeners.current = { onFinal, onPartial };
  });

  const phase = useRef<'idle' | 'asking' | 'recording' | 'gone'>('idle');
  useEffect(() => {
    // React's Strict Mode runs the cleanup once and then the effect again in development; without
    // this line `phase` would stay at `gone` and block `start`.
    phase.current = 'idle';
    return () => {
      if (phase.current === 'recording') void getVoiceEngine().abort();
      phase.current = 'gone';
    };
  }, []);
  const isGone = () => phase.current === 'gone';

  const start = async () => {
    // A second press while permission is being asked ends here, so two recordings can't overlap.
    if (!supported || phase.current !== 'idle') return;
    phase.current = 'asking';
    setError(undefined);
    const granted = await requestSpeechPermission();
    // Whoever left meanwhile must not be listened to.
    if (isGone()) return;
    if (!granted) {
      phase.current = 'idle';
      return explainPermission();
    }

    phase.current = 'recording';
    let said = '';
    let understood = '';
    setPartial('');
    setRecording(true);
    haptic.medium();
    await getVoiceEngine().start({
      onPartial: (text) => {
        understood = text;
        setPartial(text);
        listeners.current.onPartial?.(text);
      },
      onFinal: (text) => {
        said = text;
      },
      onError: setError,
      onEnd: () => {
        if (isGone()) return;
        phase.current = 'idle';
        setRecording(false);
        setPartial('');
        haptic.tick();
        // The final transcript wins, else the last partial one counts. Mere spaces trim to an
        // empty string and are not delivered.
        const result = (said || understood).trim();
        if (result) listeners.current.onFinal?.(result);
      },
    });
  };

  const stop = () => {
    // `phase` stays at `recording` until `onEnd`, so words that arrive after the stop still count.
    if (phase.current === 'recording') void getVoiceEngine().stop();
  };

  const toggle = () => (phase.current === 'recording' ? stop() : void start());

  return { supported, recording, partial, error, start, stop, toggle };
}

const explainPermission = () =>
  showAlert(
    'Microphone access needed',
    'Turn on Microphone & Speech Recognition for Brovik to talk instead of typing.',
    [
      { text: 'Not now', style: 'cancel' },
      { text: 'Open Settings', onPress: () => void Linking.openSettings() },
    ],
  );
