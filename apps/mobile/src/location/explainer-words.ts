/*
 * Holds the explainer's texts, looked up by the step being asked for or by the reason for asking.
 * The Record types make a new step or reason fail to compile until it has its words. The button
 * named in INSTRUCTIONS must be the one at TARGET in the same step's PROMPTS, because the arrow
 * points there.
 */
import type { LocationAsk, LocationAskReason, LocationAskStep } from './location-ask';

/**
 * Used for the first step only; the second has one heading for every reason.
 */
const HEADINGS: Record<LocationAskReason, string> = {
  here: 'Find where you are',
  arrive: 'Notice when you arrive',
  lifted: 'See who you lifted with',
};

/**
 * The reason is ignored for "always".
 */
export const headingOf = ({ step, why }: LocationAsk) =>
  step === 'always' ? 'One more: Always' : HEADINGS[why];

/** The text around the name of the button to choose. */
export const INSTRUCTIONS: Record<LocationAskStep, [before: string, button: string, after: string]> = {
  whileUsing: ['Tap ', 'Allow While Using App', ', and leave Precise on.'],
  always: ['Tap ', 'Change to Always Allow', ', so it works with Brovik closed.'],
};

export const LOCATION_NOTE =
  'Your location leaves your phone only with a workout, to tag friends at the same gym.';

/**
 * Tagging friends gets its own note, while the other two reasons share the general one.
 */
export const footnoteOf = ({ why }: LocationAsk) =>
  why === 'lifted'
    ? 'Brovik checks only when a workout starts and ends, to tag friends at the same gym. Nobody sees where you were.'
    : LOCATION_NOTE;

/** The system's own questions, as the phone will show them. */
export const PROMPTS: Record<LocationAskStep, { title: string; message: string; buttons: string[] }> = {
  whileUsing: {
    title: 'Allow “Brovik” to use your location?',
    message:
      'Brovik uses your location to set where your gym and your other places are, and to see who you lifted with.',
    buttons: ['Allow Once', 'Allow While Using App', 'Don’t Allow'],
  },
  always: {
    title: 'Allow “Brovik” to also use your location even when you are not using the app?',
    message:
      'Brovik notices when you arrive at and leave the places you set, to block the apps you picked there and unblock them when you go. It only checks those spots.',
    buttons: ['Keep Only While Using', 'Change to Always Allow'],
  },
};

/** The second button of each question is the one to choose. */
export const TARGET = 1;
