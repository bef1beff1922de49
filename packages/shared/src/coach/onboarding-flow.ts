/** A choice of a "single" step: the value goes into the answers, label and emoji onto the screen. */
export interface OnboardingOption {
  /**
   * Any string is allowed here, so the compiler doesn't tie it to other types. The values of
   * `coachTone` match the tones that the coach's instructions know, and must go on matching if
   * they are to be used as such.
   */
  value: string;
  label: string;
  emoji: string;
}

/**
 * The text of a screen that informs or asks for a permission or number instead of posing a
 * question. A title may hold a line break, as that of `demoCoach` does.
 */
interface Pitch {
  title: string;
  subtitle: string;
  /** The button's text. */
  cta: string;
}

/**
 * Ids must be unique within the flow, or two questions would share one answer. `showIf.id` is a
 * plain string: a misspelt one still compiles, but it finds no answer and its step stays hidden.
 */
interface StepBase {
  /** Also the key of a question's answer. */
  id: string;
  /** The step shows only when the answer to `id` is exactly `equals`. */
  showIf?: { id: string; equals: OnboardingAnswer };
}

/**
 * `kind` tells the variants apart, so checking it gives access to the right fields: `options`
 * exists on "single" alone, `placeholder` on "text" alone.
 */
export type OnboardingQuestion = StepBase &
  (
    | { kind: 'text'; prompt: string; placeholder: string }
    | { kind: 'single'; prompt: string; options: readonly OnboardingOption[] }
    | { kind: 'yesno'; prompt: string }
  );

/**
 * Each step that is not a question keeps its text in a field named after its `kind`, such as
 * `phone` for "phone".
 */
export type OnboardingStep =
  | OnboardingQuestion
  | (StepBase &
      (
        | {
            kind: 'demo';
            /** `compare` sets Brovik against other apps; `cards` name moments of the day. */
            demo: Pitch & { compare?: true; cards?: readonly { title: string; emoji: string }[] };
          }
        | { kind: 'focuslock'; focuslock: Pitch }
        | { kind: 'phone'; phone: Pitch }
        | { kind: 'notif'; notif: Pitch }
      ));

/**
 * A yes/no question is answered with a real boolean. Conditions compare strictly, so an answer
 * stored as the text 'true' would not meet `equals: true`.
 */
export type OnboardingAnswer = string | boolean;
/** What was typed, the value chosen, or true or false, by the question's id. */
export type OnboardingAnswers = Readonly<Record<string, OnboardingAnswer | undefined>>;

/** What a coach could ask a new user. No screen here shows it: the app's onboarding is `SPINE`, its answers `V2Answers`. */
export const ONBOARDING_FLOW: readonly OnboardingStep[] = [
  { id: 'name', kind: 'text', prompt: "What's your name?", placeholder: 'Your name' },
  {
    id: 'gender',
    kind: 'single',
    prompt: 'What is your gender?',
    options: [
      { value: 'male', label: 'Male', emoji: '👨' },
      { value: 'female', label: 'Female', emoji: '👩' },
      { value: 'na', label: 'Prefer not to say', emoji: '🙂' },
    ],
  },
  {
    id: 'age',
    kind: 'single',
    prompt: 'How old are you?',
    options: [
      { value: 'under18', label: 'Under 18', emoji: '🧒' },
      { value: '18-24', label: '18 – 24', emoji: '🎓' },
      { value: '25-34', label: '25 – 34', emoji: '💼' },
      { value: '35-54', label: '35 – 54', emoji: '🏡' },
      { value: '55+', label: '55 and over', emoji: '🌟' },
      { value: 'na', label: 'Prefer not to say', emoji: '👻' },
    ],
  },
  {
    id: 'demoCoach',
    kind: 'demo',
    demo: {
      title: 'They make you click.\nBrovik makes you do.',
      subtitle: 'Other apps gamify busywork. Brovik holds you to what actually moves the needle.',
      cta: 'Meet your coach',
      compare: true,
    },
  },
  {
    id: 'bigGoal',
    kind: 'text',
    prompt: "What's the one big thing you're working toward?",
    placeholder: 'Your #1 goal',
  },
  { id: 'hasBusiness', kind: 'yesno', prompt: 'Do you run a business or work for yourself?' },
  {
    id: 'businessName',
    kind: 'text',
    prompt: "Nice — what's it called?",
    placeholder: 'Business name',
    showIf: { id: 'hasBusiness', equals: true },
  },
  {
    id: 'hasWebsite',
    kind: 'yesno',
    prompt: 'Got a website?',
    showIf: { id: 'hasBusiness', equals: true },
  },
  {
    id: 'website',
    kind: 'text',
    prompt: "Drop the link — I'll study it so I understand your work.",
    placeholder: 'https://…',
    showIf: { id: 'hasWebsite', equals: true },
  },
  {
    id: 'demoMoments',
    kind: 'demo',
    demo: {
      title: 'Your coach, in 1000+ moments',
      subtitle: 'Brovik shows up for the parts of your day that decide whether you win.',
      cta: 'Next',
      cards: [
        { title: 'Morning plan', emoji: '🌅' },
        { title: 'Deep work', emoji: '🎯' },
        { title: 'The gym', emoji: '💪' },
        { title: 'Sales calls', emoji: '📞' },
      ],
    },
  },
  { id: 'struggleFocus', kind: 'yesno', prompt: 'Do you lose hours to distractions like social media?' },
  {
    id: 'demoLock',
    kind: 'demo',
    demo: {
      title: 'Lock out what steals your time',
      subtitle:
        'Focus Lock blocks distracting apps until your to-do list is done — with 5 emergency unlocks if you truly need one.',
      cta: 'Next',
    },
  },
  {
    id: 'focusLockPerm',
    kind: 'focuslock',
    focuslock: {
      title: 'Turn on Focus Lock',
      subtitle:
        'Allow Screen Time so Brovik can actually shield apps like Instagram and TikTok when you lock in. You pick exactly which apps later — nothing is blocked until you say so.',
      cta: 'Allow Screen Time',
    },
  },
  {
    id: 'wantsFitness',
    kind: 'yesno',
    prompt: 'Want me to keep you on track physically too — workouts, steps?',
  },
  {
    id: 'bestWorkTime',
    kind: 'single',
    prompt: 'When do you do your best work?',
    options: [
      { value: 'mornings', label: 'Mornings', emoji: '🌅' },
      { value: 'afternoons', label: 'Afternoons', emoji: '☀️' },
      { value: 'nights', label: 'Late nights', emoji: '🌙' },
    ],
  },
  {
    id: 'coachTone',
    kind: 'single',
    prompt: 'How should I push you?',
    options: [
      { value: 'supportive', label: 'Cheerleader', emoji: '🤗' },
      { value: 'balanced', label: 'Balanced', emoji: '⚖️' },
      { value: 'tough-love', label: 'Drill sergeant', emoji: '🔥' },
    ],
  },
  {
    id: 'phone',
    kind: 'phone',
    phone: {
      title: 'I coach you by text',
      subtitle:
        "Add your number and I'll check in, send reminders, and keep you accountable right in your messages. You can skip this and set it up later.",
      cta: 'Verify my number',
    },
  },
  {
    id: 'notif',
    kind: 'notif',
    notif: {
      title: "An alarm you can't sleep through",
      subtitle:
        'Turn on notifications so my wake-up alarm rings even through Do Not Disturb — and I can nudge you at the moments that matter. Skip this and your alarm stays silent when your phone is.',
      cta: 'Allow notifications',
    },
  },
];

/**
 * Keeps the flow's order and returns a new array, to be worked out again whenever an answer
 * changes. With no answers 15 of the 18 steps show. A yes to `hasBusiness` adds `businessName` and
 * `hasWebsite`, making 17, and a yes to `hasWebsite` adds `website` for 18. Each condition looks
 * at its one answer and not at whether that question is itself visible: `hasWebsite: true` shows
 * `website` even when `hasBusiness` is false, which gives 16.
 */
export const visibleSteps = (answers: OnboardingAnswers): OnboardingStep[] =>
  ONBOARDING_FLOW.filter(({ showIf }) => !showIf || answers[showIf.id] === showIf.equals);

/**
 * Narrows the type for callers: after a true result `prompt` can be read, after a false one only
 * the demo, focus lock, phone and notification steps remain. The compiler doesn't check the test
 * against the union, so a new kind of question must be added here too, or its steps will be taken
 * for screens without an answer.
 */
export const isQuestion = (step: OnboardingStep): step is OnboardingQuestion =>
  step.kind === 'text' || step.kind === 'yesno' || step.kind === 'single';
