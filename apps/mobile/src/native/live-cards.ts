import { AppState } from 'react-native';

import { optionalModule } from './optional-module';
import type { Subscription, WatchCommand } from './workout';

/** There is one card of each name. */
export type CardName = 'lifting' | 'cardio' | 'focus' | 'gym' | 'cook';

/** What a card on the lock screen says. Times are epoch milliseconds. */
export type LiveCard = {
  /** How it is laid out. */
  kind: 'set' | 'rest' | 'cardio' | 'focus' | 'gym' | 'cook';
  title: string;
  /** The route that a tap opens. */
  url: string;
  heartRate?: number;
  /** Counted down to; the progress bar fills from `progressFrom` on. */
  endsAt?: number;
  progressFrom?: number;
  /** Counted up from, where there is no end. */
  startedAt?: number;
  /** Large, where nothing is counted down, and the small word beside the large value. */
  big?: string;
  bigUnit?: string;
  badge?: string;
  /** A column at the side: what it is, and its value. */
  sideTop?: string;
  sideStrong?: string;
  /** The bottom line. */
  linePrefix?: string;
  lineStrong?: string;
  lineMuted?: string;
  compactLabel?: string;
  /** Another one makes the opened card a new one. */
  expandedKey?: string;
  buttons?: readonly ('done' | 'change' | 'addRest' | 'skipRest' | 'start')[];
  startLabel?: string;
  /** The exercise and its set that "done" checks off. */
  ei?: number;
  si?: number;
  /** Of the heart rate, from 1 to 5. */
  zone?: number;
  /** The initials of up to three friends, and a line about them all. */
  friends?: readonly string[];
  friendsText?: string;
  streakDays?: number;
};

export type LiveCardsModule = {
  /** Starts the card or changes it; it crosses as JSON text. */
  show(name: CardName, json: string): Promise<void>;
  end(name: CardName): Promise<void>;
  addListener(event: 'command', listener: (command: WatchCommand) => void): Subscription;
};

/** The one way to the phone's live activities; without them, or when they fail, nothing happens. */
export function createLiveActivity(native: LiveCardsModule | undefined) {
  const failed = (error: unknown) => console.warn('[live-cards] a call failed:', error);
  return {
    available: () => native !== undefined,
    show: async (name: CardName, card: LiveCard) => native?.show(name, JSON.stringify(card)).catch(failed),
    end: async (name: CardName) => native?.end(name).catch(failed),
    onCommand: (listener: (command: WatchCommand) => void): Subscription =>
      native?.addListener('command', listener) ?? { remove() {} },
  };
}

export const LiveActivity = createLiveActivity(optionalModule<LiveCardsModule>('LiveCards'));

const shown = new Set<CardName>();

/** Shows a card or changes it. The system lets one begin only while the app is in front. */
export function showCard(name: CardName, card: LiveCard) {
  if (!LiveActivity.available()) return;
  if (!shown.has(name) && AppState.currentState !== 'active') return;
  shown.add(name);
  void LiveActivity.show(name, card);
}

/** Takes a card off the lock screen. */
export async function endCard(name: CardName): Promise<void> {
  shown.delete(name);
  await LiveActivity.end(name);
}
