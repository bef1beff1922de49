/*
 * Puts the phone's speech recogniser behind the VoiceEngine type, so that callers see promises and
 * handlers and not the module. A start registers listeners that pass text and errors on to the
 * caller's handlers until the end event removes them. The listeners sit in one list shared by the
 * whole module, so one recognition is followed at a time.
 */
import { optionalModule } from './optional-module';

export type VoiceHandlers = {
  onPartial: (text: string) => void;
  onFinal: (text: string) => void;
  onError: (message: string) => void;
  /** The recognition is over, whatever ended it. */
  onEnd: () => void;
};

export type VoiceEngine = {
  name: string;
  available: () => boolean;
  /** Whether it can recognise speech without a connection. */
  onDeviceReady: () => Promise<boolean>;
  requestPermission: () => Promise<boolean>;
  start: (handlers: VoiceHandlers, options?: { lang?: string }) => Promise<void>;
  stop: () => Promise<void>;
  abort: () => Promise<void>;
};

type Subscription = { remove: () => void };

/** The phone's own recogniser, as far as the engine uses it. */
type Recognizer = {
  supportsOnDeviceRecognition: () => boolean;
  requestPermissionsAsync: () => Promise<{ granted: boolean }>;
  addListener: {
    (
      event: 'result',
      handler: (event: { isFinal: boolean; results: { transcript: string }[] }) => void,
    ): Subscription;
    (event: 'error', handler: (event: { message?: string; error?: string }) => void): Subscription;
    (event: 'end', handler: () => void): Subscription;
  };
  start: (options: Record<string, string | boolean>) => void;
  stop: () => void;
  abort: () => void;
};

/**
 * The wrapper object remembers a missing module, too; a bare undefined would repeat the lookup on
 * each call.
 */
let found: { recognizer?: Recognizer } | undefined;
const recognizer = () => {
  found ??= { recognizer: optionalModule<Recognizer>('ExpoSpeechRecognition') };
  return found.recognizer;
};

let subscriptions: Subscription[] = [];
const unsubscribe = () => {
  // Each removal is tried by itself, so that one that throws does not keep the others from
  // running.
  for (const subscription of subscriptions) attempt(() => subscription.remove());
  subscriptions = [];
};

/** Runs a call whose failure changes nothing. */
const attempt = (call: () => void) => {
  try {
    call();
  } catch {}
};

const osVoiceEngine: VoiceEngine = {
  name: 'os',
  available: () => !!recognizer(),

  onDeviceReady: async () => {
    try {
      return recognizer()?.supportsOnDeviceRecognition() ?? false;
    } catch {
      return false;
    }
  },

  requestPermission: async () => {
    try {
      return (await recognizer()?.requestPermissionsAsync())?.granted ?? false;
    } catch (error) {
      console.warn('[voice] permission request failed:', error);
      return false;
    }
  },

  start: async ({ onPartial, onFinal, onError, onEnd }, { lang = 'en-US' } = {}) => {
    const speech = recognizer();
    // Without the module the caller still gets an error and then the end, as after a failed start.
    if (!speech) {
      onError('unavailable');
      return onEnd();
    }
    // Listeners of an earlier start would otherwise go on feeding their old handlers.
    unsubscribe();
    const end = () => {
      // Removed before onEnd runs: a handler that starts again at once would otherwise lose its
      // new listeners.
      unsubscribe();
      onEnd();
    };
    try {
      // Listening begins before the start, so no early event is missed. An empty result list gives
      // '', and an empty message falls back to the error code.
      subscriptions = [
        speech.addListener('result', ({ isFinal, results }) =>
          (isFinal ? onFinal : onPartial)(results[0]?.transcript ?? ''),
        ),
        speech.addListener('error', ({ message, error }) => onError(message || error || 'unknown')),
        speech.addListener('end', end),
      ];
      // One utterance, recognised on the device.
      speech.start({
        lang,
        interimResults: true,
        continuous: false,
        requiresOnDeviceRecognition: true,
        addsPunctuation: true,
      });
    } catch (error) {
      onError(String(error));
      end();
    }
  },

  // The listeners stay, so the last result and the end event can still reach the handlers.
  stop: async () => attempt(() => recognizer()?.stop()),

  abort: async () => {
    attempt(() => recognizer()?.abort());
    unsubscribe();
  },
};

export const getVoiceEngine = () => osVoiceEngine;
export const voiceAvailable = () => getVoiceEngine().available();
export const requestSpeechPermission = () => getVoiceEngine().requestPermission();
