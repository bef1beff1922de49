import { MEAL_DAY_LABEL, type MealDietId, type MealGoalId, type MealSlot } from '@brovik/shared';

/** Any of the phrases, one on each line, as whole words. */
const phrases = ({ raw: [lines = ''] }: TemplateStringsArray) =>
  new RegExp(`\\b(?:${lines.trim().split(/\n\s*/).join('|')})\\b`, 'g');

/** Other words for the same, as the rules below know it. */
export const PLAINER: readonly [said: RegExp, plainer: string][] = [
  [/’/g, "'"],
  [/&/g, ' and '],
  [/\bmac\b/g, 'macaroni'],
  [/\bwhole (?!wheat|grain|milk)/g, ''],
  [/\bfor the rest of (?=(?:the|this) week\b)/g, 'for '],
  [/[<>=~|]/g, ','],
  [/(\w+) (?:allerg(?:y|ies)|intoleran\w+)\b/g, 'allergic to $1'],
  [/\bcan ?not\b/g, "can't"],
  [/\b(do|does|did|is|are|was|ca|wo|would|could|should|have)nt\b/g, "$1n't"],
  [/\b(do|does|did|is|are|would|will) not\b/g, "$1n't"],
  [/\bi(d|m|ve)\b/g, "i'$1"],
  [/\b(?:why )?(?:do|ca|could)n't (?=(?:we|you)\b)/g, 'can '],
  [/(?<=\bnot|n't\b.*) too (?=(?:hot|spicy)\b)/g, ' '],
  [/\b(?:not|[a-z]+n't)(?: \w+)? enough\b(?! time)/g, 'more'],
  [/\bgo (?:easy|light) on|easy on\b/g, 'less'],
  [/(?<=\bprefer [a-z ]+) (?:to|over) /g, ' rather than '],
  // Why somebody wishes for something is no wish.
  [/\b(?:because|since|so that)\b[^.;!?]*|\bfor (?:\w+ )?reasons\b|\([^)]*\)/g, ''],
];

export const AWAY = phrases`
  (?:not|won't be|isn't|aren't|nobody(?: is|'s)?) (?:at )?home
  away
  eat(?:ing)? out
  (?:we're|we are|i'm|i am|go|going) out(?! of (?!town))
  out for
  leftovers
  (?:skip|cancel|no|don't need) (?:the )?(?:breakfast|lunch|dinner|snack|meal|cooking)s?
`;
export const CHEAPER = /\b(?:cheap\w*|budget|expensive|save money|less money|costs?|pric\w*)\b/g;
export const QUICKER = phrases`
  quick\w*
  (?<!\b(?:i|we) )fast\w*
  eas(?:y|ier)
  simpl\w*
  short\w*
  less (?:prep |cooking )?time
  less (?:prep|cooking|work)
  nothing (?:fancy|special|complicated)
  no time
  minutes?
  busy
  in a (?:hurry|rush)
  (?:not|don't have|won't have) (?:much |any |the |enough )?time
`;
/** What somebody doesn't want says the same with and without a "not". */
export const COMPLAINTS = /\b(?:expensive|costs?|pric\w*|boring)\b/g;
export const EVERYWHERE = /\b(?:(?:every|each)(?! week\b)|daily)\b/;
export const VARIED = phrases`
  variety
  varied
  boring
  (?:don't |no )?repeat\w*(?! (?:of|it))
  mix (?:\w+ )?up
  (?:not|no|never|[a-z]+n't (?:want|have|eat|like)|always|(?:sick|tired|bored) of|too much of) (?:have |eat )?(?:always )?the same
`;

/** "Two stir-fries", "salmon twice": as many meals. */
export const COUNTS: readonly [RegExp, number][] = [
  [/\b(?:two|2)(?= [a-z])(?! (?:minutes|people|persons|of))|\btwice\b/, 2],
  [/\b(?:three|3)(?= [a-z])(?! (?:minutes|people|persons|of))/, 3],
];
/** Who has more of a food or likes it has it more than once; "soup, please" is one soup. */
export const OFTEN =
  /\b(?:more|lots?|loves?|likes?|prefer|often|meals|lunches|dinners|breakfasts|snacks|instead|rather)\b/;

/** How a wish is limited in ways that nothing here can follow: what is more than asked is not what was asked. */
export const LIMITED = [
  phrases`
  keep(?! (?:it|things)\b)
  only
  same
  (?:hate|[a-z]+n't (?:want|like)(?: to)?) cook\w*
  rest of
  other (?:days|meals)|no other
  hot (?:breakfast|lunch|dinner|meal|food)(?:e?s)?
  once
  used to
  (?<!prefer )if (?!possible|you)\w+
  (?:i|we) (?:never|don't|didn't|haven't) (?:have|had|get)(?!.* time)
  (?:costs?|spend) more|(?:something|more) expensive
  except\w*
  apart from
  (?:is|are|was|were) too (?!much\b|many\b|hot\b|spicy\b|expensive\b|boring\b)\w+
  (?:one|two|three|four|five|\d) (?:[\w-]+ )?(?:day|night|evening)s?
  as (?:it|they) (?:is|are)
  leave (?!out\b)[\w ]+ (?:alone|as)
  not (?:just|on|for|at|in)
  (?:any|every|no)thing but
  every other
  (?:from|after|before|till|until) (?:mon|tue|wed|thu|fri|sat|sun)\w*
  at most
  out of(?! town)
  there(?:'?s| is| are) (?!too|so|way)\w+
  (?<=\b(?:i|we) )(?:like|love) (?:the|how|that)
  why
  (?:an?|one|two|three|four) (?:vegan|vegetarian|meatless|meat[- ]free)(?! \w+ on\b)
`,
  /^(?:where|who|what(?:'?s| is| are)|(?:is|are|does|did)(?:n't)?(?! (?:it|you|there any (?:way|chance))\b)) /,
  /(?:\b(?:not?|without|remove)|n't)\b.*\b(?:every (?:day|night|evening|morning|meal|time)|other than|but not|without)\b/,
];

/** A festive dish, as the vocabulary calls it. */
export const SOMETHING_SPECIAL = 'something special';
export const SPECIAL =
  /\b(?:something |anything )?(?:(?:really |very |extra )?(?:special|fancy|festive|posh)|treats?|celebrat\w+|birthdays?|anniversary|romantic|date night)\b|\bsomething (?:really |very )?nice\b|\bnice(?= (?:lunch|dinner|meal))/g;

/** Says nothing of how spicy a dish is to be. */
export const WEATHER = /\b(?:so |too |very )?(?:hot|cold|warm) (?:outside|out)\b/g;

export const DIETS: readonly [RegExp, MealDietId][] = [
  [/\bvegan\b/g, 'vegan'],
  [/\bvegetarian\b|\bmeatless\b|\bmeat[- ]free\b/g, 'vegetarian'],
  [/\bgluten[- ]free\b/g, 'gluten_free'],
  [/\bdairy[- ]free\b/g, 'dairy_free'],
  [/\bketo\b/g, 'keto'],
];
export const GOALS: readonly [RegExp, MealGoalId][] = [
  [/\bprotein\b/g, 'high_protein'],
  [/\b(?:low|less|fewer|not so many) carbs?\b/g, 'low_carb'],
  [/\b(?:health\w*|light\w*|fiber)\b/g, 'healthy'],
  [/\bplant[- ]based\b/g, 'plant_forward'],
  [/\b(?:comfort\w*|cozy|hearty)\b/g, 'comfort'],
  [
    /\b(?:kid|child|family)[- ]?friendly\b|\b(?:something|dinner|lunch|breakfast)s? for (?:the |my |our )?(?:kids|children|family)\b/g,
    'family',
  ],
];
export const KINDS = [...DIETS, ...GOALS].map(([pattern]) => pattern);

/** Begins what somebody tells of themselves or others: "my son is allergic", "I work late". */
export const TOLD =
  /^(?:(?:and|but|as) )?(?:(?:i|we|he|she|it|they|my|our|his|her|their)\b|(?:the )?\w+ (?:is|are)\b)(?!.*\b(?:needs?|should|could|can)\b)/;

export const SLOT_WORDS: Record<MealSlot, RegExp> = {
  breakfast: /\bbreakfasts?\b|\bmornings?\b/g,
  lunch: /\blunch(?:es)?\b|\bnoon\b/g,
  dinner: /\bdinners?\b|\bsuppers?\b|\b(?:to|week)?nights?\b|\bevenings?\b/g,
  snack: /\bsnacks?\b/g,
};
export const MAIN_MEALS: MealSlot[] = ['lunch', 'dinner'];
export const DAY_WORDS: readonly [RegExp, days: readonly number[]][] = [
  ...MEAL_DAY_LABEL.map((label) => label.toLowerCase()).map((name, day): [RegExp, number[]] => [
    new RegExp(`\\b(?:${name}|${name.slice(0, 3)}r?s?)(?:'?s)?\\b(?![- ]dried)`, 'g'),
    [day],
  ]),
  [/\bweekends?\b/g, [5, 6]],
  [/\bweek(?:day|night)s?\b/g, [0, 1, 2, 3, 4]],
];
export const DAYS_RUNNING =
  /(?:\bfrom )?\b((?:mon|tue|wed|thu|fri|sat)[a-z]*) ?(?:-|–|to|through|thru|till|until) ?((?:tue|wed|thu|fri|sat|sun)[a-z]*)\b/g;
export const TIMES = [...DAY_WORDS.map(([pattern]) => pattern), ...Object.values(SLOT_WORDS)];

/** Asks for other dishes, whichever they are. */
export const OTHER =
  /\b(?:different|another|other|else|chang\w*|swap\w*|replace|switch|new|redo|surprise|hate|[a-z]+n't (?:really )?like|instead)\b/;

/** "swap the rice for potatoes" */
export const SWAP =
  /\b(?:swap(?: out)?|replace|switch|change|trade|turn)\b([^.;!?]*?)\b(?:for|with|to|into|by)\b/g;
/** "Swap Tuesday and Thursday" */
export const EXCHANGE = /\b(?:swap|switch|trade|exchange)\b/;
export const SWAP_BEGUN = /\b(?:swap|replace|switch|change|trade|turn)\b/;
/** "No beef, chicken instead" */
export const INSTEAD = /,(?=[^.,;!?]*\binstead\b)/g;
export const LESS =
  /\b(?:less|fewer|enough|(?<!\b(?:a|the|my|our) )little|(?:not )?so (?:much|many)|not (?:much|many|a lot of)|too (?:much|many))\b/g;
export const NOT = phrases`
  nobody
  (?:none|neither) of us
  no (?:more|longer)
  no
  nothing(?: with)?
  without
  not
  never
  too(?= (?:hot|spicy))
  (?:sick|tired|bored) (?:of|with)
  so over
  out with
  forget(?: about)?
  hates?
  had
  avoid
  skip
  get rid of
  take (?:out|off)
  cut out
  ditch
  stop
  remove
  drop
  allergic to
  instead of
  than
  replace
  swap(?: out)?
  (?<!a )change
  switch
  leave out
  [a-z]+n't
`;
export const MORE =
  /\b(?:more|extra(?! virgin)|add|wants?|include|likes?|loves?|prefer|some|craving|with|try|put|make it|giv(?:e|ing) (?:me|us))\b/g;
/** Says of what was named before how it is: "we are late" doesn't. */
export const REMARKS = /(?<!\b(?:i|we|they|you|it|he|she) )\b(?:is|are|was|were|yes|ok)\b/g;
/** "No turkey, could it be chicken" asks for something else from here, "no dish that could have nuts" doesn't. */
export const ASKS_ON = /\b(?:have|can|could|would|should|use|do|make|get)\b/g;
/** Where what was said before of foods ends. */
export const END = /[.;!?]|\b(?:but|please|instead)\b/g;

/** Says nothing of what is to be eaten. */
export const SMALL_TALK = new Set(
  `a about again all already also always am an and another any anything are as at be better big brovik can could day days different
  do dish dishes each eat eating else every everything few first food foods for from get go good great had has hello hi
  how i i'd i'll i'm i've if in into is it it's its just kind last leftover leftovers let let's lets little lot lots lovely maybe me meal meals
  mine much my need new next nice nicer now of off often ok on one only or other our ours over per plan really
  rest sorry so someone something soon stuff surprise swap change tastier than thank thanks that that's the
  their them then there these they thing things this those time times to today tomorrow too two twice three under up us
  use very wanna was way we week weeks we'd we'll we're we've were what when which while will
  wish would yes you your during least most instead recipe recipes cook cooking made make rather keep stand fan fans pls plz lol haha ever anymore whatsoever options somewhere even nor either well
  he him his she her son daughter husband wife mom dad mother father parents friend friends kid kids child children family
  should look looks possible possibly visit visits visiting come comes coming`.split(/\s+/),
);
