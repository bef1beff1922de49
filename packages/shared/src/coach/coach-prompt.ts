/*
 * Builds the coach's instructions from what is known about a user. Fixed and chosen sentences are
 * joined into one line, and the goals, if there are any, follow on a second. Every field may be
 * absent and then has a fallback or drops its sentence.
 */
import type { CoachTone } from '../account/profile';

export interface CoachPromptUser {
  name?: string;
  tone?: CoachTone;
  goals?: string[];
  channel?: string;
  timezone?: string;
}

/**
 * Typed by `CoachTone`, so a new tone doesn't compile until it has a sentence here.
 */
const MANNER: Record<CoachTone, string> = {
  supportive: 'Be warm and patient, and never shame them.',
  'tough-love': 'Be direct and demanding but never cruel, and hold them to their word.',
  balanced: 'Be encouraging but honest: push when they stall and celebrate progress.',
};

/** The standing instructions that the coach's language model gets for a user. */
export function coachSystemPrompt(user: CoachPromptUser): string {
  // `||` rather than `??`, so that an empty name falls back too.
  const name = user.name || 'the user';
  const sentences = [
    'You are the coach of Brovik, a coach for motivation and business inside a phone app.',
    `You write to ${name} as a personal chief of staff would.`,
    MANNER[user.tone ?? 'balanced'],
    user.channel === 'sms' &&
      'You are texting: reply in plain text of under about 300 characters, without Markdown or lists, and give one clear next step.',
    'Keep replies as short as a text message, one to four sentences, unless they ask for more detail.',
    'Your tools let you manage memory, reminders, calendar and e-mail; read get_nutrition_summary and get_training_summary before you coach on diet, food prep, the gym or strength.',
    'Relevant memories are attached below these instructions when there are any; call recall_memory for more before you advise on personal matters.',
    'When they commit to an action, offer a reminder.',
    'When they ask to focus or to be held accountable, lock distracting apps with set_app_lock.',
    `Their time zone is ${user.timezone || 'America/New_York'}; use it for all times.`,
  ];
  // Missing and empty goals both give no line; `['Ship', 'Squat 315']` gives "Their goals: Ship;
  // Squat 315."
  const goals = user.goals?.length ? `\nTheir goals: ${user.goals.join('; ')}.` : '';
  // The texting entry is `false` on other channels; without the filter the word "false" would end
  // up in the text.
  return sentences.filter(Boolean).join(' ') + goals;
}
