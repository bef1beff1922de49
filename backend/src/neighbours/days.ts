/*
 * Holds the script of five invented neighbours: a list of happenings for a week and, for each
 * weekday, something to be busy with. `lifeInWeek` and `busyInWeek` make a picker from the week
 * number with `turnOf` and build their list with it, so the `turn` calls in one list take the same
 * position of their five variants. That keeps titles, numbers and replies in step: the third title
 * belongs with the third figure and the third reply. The lists are built anew on each call, and a
 * `Life` is touched only when a caller runs `does`.
 */
import type { Life } from './lives';

/**
 * Whoever acts, bumps, speaks or is locked in has to be one of these, so a misspelt name fails to
 * compile.
 */
export type Name = 'maya' | 'theo' | 'priya' | 'jonas' | 'aiko';

export interface Happening {
  /** Of the week, 0 for Sunday, and the time on its clock. */
  day: number;
  /**
   * Two digits each for hour and minute, as in '06:34', so that the times of a day also sort as
   * plain text.
   */
  at: string;
  who: Name;
  /**
   * Run later against a `Life`; building the list has no effect on one.
   */
  does: (life: Life) => string | undefined;
  bumps?: Name[];
  /**
   * Speaker and words, in the order of the talk. The speaker may be `who`, answering, and need not
   * be among `bumps`.
   */
  says?: [Name, string][];
}

interface Busy {
  task: string;
  locked: Name;
  title: string;
}

/** Each week another one. */
type Turn = <Item>(...items: [Item, Item, Item, Item, Item]) => Item;

/**
 * Week 7 gives 7 % 5 = 2, the third item, and week 10 is back at the first. A negative week finds
 * nothing at its negative remainder and falls back to the first item.
 */
const turnOf =
  (week: number): Turn =>
  (...items) =>
    items[week % items.length] ?? items[0];

const [SUN, MON, TUE, WED, THU, FRI, SAT] = [0, 1, 2, 3, 4, 5, 6];

/** What the neighbours do in a week. In five weeks nobody reads the same post twice. */
export const lifeInWeek = (week: number): readonly Happening[] => happenings(turnOf(week));

/**
 * Written from Monday on, so Sunday, day 0, comes last: sort by day before relying on the order.
 * This constant and `busy` stand below the functions that use them, which works as long as nobody
 * calls those while the module is still loading.
 */
const happenings = (turn: Turn): readonly Happening[] => [
  {
    day: MON,
    at: '06:34',
    who: 'aiko',
    // 6 * 60 + 30 is 390, half past six as minutes after midnight.
    does: (life) => life.wakeUp(6 * 60 + 30, turn(4, 2, 7, 3, 5)),
    bumps: ['theo'],
  },
  {
    day: MON,
    at: '08:10',
    who: 'priya',
    // Title and figures are separate turns that meet by position: in week 3 'The last of the
    // pancakes' goes with 410, the smallest first figure. The photo stays the same, so each title
    // has to suit it.
    does: (life) =>
      life.eat(
        turn(
          'Pancakes and coffee',
          'Pancakes, second try',
          'Buttermilk pancakes',
          'The last of the pancakes',
          'Oat pancakes',
        ),
        'breakfast',
        turn([610, 24, 78, 21], [580, 22, 76, 20], [640, 26, 80, 22], [410, 16, 52, 14], [530, 28, 66, 17]),
        { photo: 'meal-pancakes' },
      ),
    bumps: ['maya', 'jonas'],
    says: [
      [
        'jonas',
        turn(
          'Save me one.',
          'What happened to the first?',
          'I can smell them from here.',
          'So none for me.',
          'That’s nearly porridge.',
        ),
      ],
    ],
  },
  {
    day: MON,
    at: '11:40',
    who: 'jonas',
    // The turns read downwards by position. The fifth goes 'Thesis, chapter three again', 'My
    // professor had questions.', 'He always has.', 'Good ones, too.'; moving one of them alone
    // breaks the talk.
    does: (life) =>
      life.lockIn(turn(95, 88, 92, 80, 94), {
        title: turn(
          'Thesis, chapter three',
          'Thesis, chapter four',
          'Thesis, the tables',
          'Thesis, the summary',
          'Thesis, chapter three again',
        ),
        block: true,
        film: turn(
          'Ninety minutes, one chapter.',
          'Half of it is written.',
          'Only numbers today.',
          'One page. It took all morning.',
          'My professor had questions.',
        ),
      }),
    bumps: ['priya', 'aiko', 'theo'],
    says: [
      [
        'priya',
        turn(
          'The sun moves faster than your cursor.',
          'The better half?',
          'Do they add up?',
          'The page that everybody reads!',
          'He always has.',
        ),
      ],
      [
        'jonas',
        turn(
          'It was a hard paragraph.',
          'The other half.',
          'Now they do.',
          'No pressure.',
          'Good ones, too.',
        ),
      ],
    ],
  },
  {
    day: MON,
    at: '18:52',
    who: 'maya',
    // The weights follow the captions: after 'Last heavy week.' comes 'An easy one on purpose.',
    // and the bench goes from 150 down to 140. An exercise can have several rows, and a row can
    // leave out its third number. Maya's replies name Thursday, so her leg day has to stay there.
    does: (life) =>
      life.lift(
        'Push',
        turn(62, 58, 65, 60, 55),
        {
          'Bench Press': [
            [turn(145, 145, 150, 150, 140), 5, 3],
            [turn(125, 130, 130, 135, 125), 8],
          ],
          'Overhead Press': [[turn(85, 85, 90, 90, 80), 6, 3]],
          'Triceps Pushdown': [[turn(50, 55, 55, 60, 50), 12, 3]],
        },
        {
          photos: ['lift-press', 'lift-done'],
          caption: turn(
            'New plates, same plan.',
            'The rack was free for once.',
            'Slept nine hours. It shows.',
            'Last heavy week.',
            'An easy one on purpose.',
          ),
        },
      ),
    bumps: ['theo', 'jonas', 'priya'],
    says: [
      ['theo', turn('Strong!', 'At seven? How?', 'Nine!', 'And then?', 'That’s your easy one?')],
      [
        'aiko',
        turn(
          'Teach me that setup.',
          'Next time save me a bench.',
          'I slept five. It shows, too.',
          'Cake, I hope.',
          'Then I can come along.',
        ),
      ],
      [
        'maya',
        turn(
          'Thursday, six o’clock.',
          'Everybody was at the game.',
          'Go to bed, Aiko.',
          'Cake.',
          'Thursday is legs. You’re warned.',
        ),
      ],
    ],
  },
  {
    day: TUE,
    at: '07:25',
    who: 'theo',
    // `turn` gets functions, and the `()` at the end calls the chosen one. Arguments are evaluated
    // before a call, so five plain `life.run(...)` calls would all be made each week. Week 6 takes
    // the second, 'Along the river'.
    does: (life) =>
      turn(
        () => life.run('Morning loop', 4.2, 38),
        () => life.run('Along the river', 3.8, 34),
        () => life.run('Hills before work', 3.1, 31),
        () => life.run('Loop, the other way round', 4.2, 37),
        () => life.run('Slow and easy', 3.5, 35),
      )(),
    bumps: ['aiko'],
  },
  {
    day: TUE,
    at: '12:45',
    who: 'maya',
    does: (life) => {
      // Name and calories are picked as a pair, since the title and the total below must go with
      // them.
      const [main, kcal] = turn(
        ['Grilled chicken', 280],
        ['Baked salmon', 300],
        ['Roast turkey', 240],
        ['Fried tofu', 260],
        ['Lean beef', 290],
      );
      // The first figure is the sum of the items: 280 + 205 + 55 + 100 = 640 in the first variant,
      // 300 + 205 + 55 + 100 = 660 in the second. Change an item and the total has to follow.
      return life.eat(
        turn(
          'Chicken, rice and greens',
          'Salmon, rice and greens',
          'Turkey, rice and greens',
          'Tofu, rice and greens',
          'Beef, rice and greens',
        ),
        'lunch',
        turn([640, 52, 70, 14], [660, 46, 68, 22], [600, 50, 68, 13], [620, 34, 74, 20], [650, 50, 68, 18]),
        {
          items: [
            [main, kcal],
            ['White rice', 205],
            ['Broccoli', 55],
            ['Avocado', 100],
          ],
        },
      );
    },
    bumps: ['priya'],
  },
  {
    day: TUE,
    at: '16:20',
    who: 'aiko',
    does: (life) =>
      life.lockIn(turn(50, 55, 45, 60, 40), {
        title: turn('Portfolio', 'Poster drafts', 'Letters for the sign', 'Invoices', 'Portfolio, new order'),
      }),
  },
  {
    day: TUE,
    at: '19:30',
    who: 'jonas',
    // The 0 is the weight of the pull-ups, which is why Maya says 'Bodyweight'. Her replies quote
    // the turned number: the first 8 gets 'for eight', the second 'Eight again', and each 9 a
    // 'Nine'. Change one and its reply has to change too.
    does: (life) =>
      life.lift(
        'Pull',
        turn(48, 51, 46, 50, 44),
        {
          'Pull Up': [[0, turn(8, 8, 9, 7, 9), 3]],
          'Barbell Row': [[turn(115, 120, 120, 125, 110), 8, 3]],
          'Bicep Curl': [[turn(25, 25, 30, 30, 25), 12, 3]],
        },
        { cardio: true },
      ),
    bumps: ['maya'],
    says: [
      [
        'maya',
        turn(
          'Bodyweight for eight, since when?',
          'Eight again. It was no accident.',
          'Nine!',
          'The thesis is heavy, I know.',
          'Nine, and then you row?',
        ),
      ],
    ],
  },
  {
    day: WED,
    at: '09:05',
    who: 'priya',
    // The reply answers the task of the same position: 'Book the trains' gets 'Window seats?'.
    // 'task-desk' stays, whichever task it is.
    does: (life) =>
      life.task(
        turn(
          'Finish the slides for Friday',
          'Book the trains',
          'Write to the landlord',
          'Sort out the insurance',
          'Plan the workshop',
        ),
        turn(85, 35, 50, 65, 90),
        'task-desk',
      ),
    bumps: ['jonas', 'aiko'],
    says: [
      [
        'aiko',
        turn(
          'Enjoy the free evening!',
          'Window seats?',
          'Friendly or in capitals?',
          'You’re braver than I am.',
          'I’ll bring the pens.',
        ),
      ],
    ],
  },
  {
    day: WED,
    at: '13:15',
    who: 'theo',
    does: (life) =>
      life.lockIn(turn(30, 25, 40, 30, 35), {
        title: turn('Inbox zero', 'Expenses', 'The long report', 'Inbox, nearly zero', 'Notes from Monday'),
        ended: 'timer',
      }),
  },
  {
    day: WED,
    at: '17:40',
    who: 'aiko',
    // Functions again, so that one scan is made. The second number is the step from the variant
    // before: 71, 72, 73, 73, 69 give 1, 1, 0 and -4, and from 69 round to 71 it is 2. The parts
    // between the bars go on likewise: quads are 69, then 71 +2, then 72 +1. 'Three weeks in a
    // row!' stands at the third rise.
    does: (life) =>
      turn(
        () => life.scan(71, 2, 'Shoulders 74 +3|Back 70 +2|Quads 69 +1'),
        () => life.scan(72, 1, 'Shoulders 75 +1|Quads 71 +2'),
        () => life.scan(73, 1, 'Back 72 +2|Core 70 +1'),
        () => life.scan(73, 0, 'Quads 72 +1'),
        () => life.scan(69, -4, 'Calves 68 +1'),
      )(),
    bumps: ['maya', 'priya', 'theo', 'jonas'],
    says: [
      [
        'maya',
        turn(
          'Those shoulders. All that swimming!',
          'Legs, too. Told you.',
          'Three weeks in a row!',
          'Holding it is work, too.',
          'That was the flu, not you.',
        ),
      ],
    ],
  },
  {
    day: THU,
    at: '07:31',
    who: 'jonas',
    // 7 * 60 is seven o'clock in minutes after midnight. The type argument lets the word and the
    // numbers share one turn. The replies fit them: the first 'missed' gets 'Again?', and 2 gets
    // 'Two minutes!'.
    does: (life) => life.wakeUp(7 * 60, turn<number | 'missed'>('missed', 9, 'missed', 14, 2)),
    says: [
      ['priya', turn('Again?', 'Up! Who are you?', 'The alarm is not the enemy.', 'Counts.', 'Two minutes!')],
    ],
  },
  {
    day: THU,
    at: '18:58',
    who: 'theo',
    // The fifth squat drops from 235 to 205, which is what 'Lighter? Are you well?' answers. 'And
    // on Saturday you run?' leans on Theo's long run two days later.
    does: (life) =>
      life.lift(
        'Legs',
        turn(70, 66, 72, 68, 60),
        {
          'Back Squat': [[turn(225, 230, 230, 235, 205), 5, 4]],
          'Romanian Deadlift': [[turn(185, 185, 190, 195, 165), 8, 3]],
          'Leg Press': [[turn(320, 330, 340, 340, 300), 10, 3]],
          'Calf Raise': [[turn(90, 90, 95, 95, 80), 15, 3]],
        },
        { photos: ['lift-wide'] },
      ),
    bumps: ['maya', 'aiko'],
    says: [
      [
        'jonas',
        turn(
          'See you on the stairs tomorrow.',
          'My knees hurt from reading this.',
          'And on Saturday you run?',
          'That’s three of me.',
          'Lighter? Are you well?',
        ),
      ],
    ],
  },
  {
    day: THU,
    at: '19:02',
    who: 'maya',
    does: (life) =>
      life.lift('Legs', turn(64, 61, 66, 63, 57), {
        'Back Squat': [[turn(155, 160, 160, 165, 145), 6, 4]],
        'Hip Thrust': [[turn(185, 190, 195, 195, 175), 10, 3]],
        'Leg Curl': [[turn(70, 70, 75, 75, 65), 12, 3]],
      }),
    bumps: ['theo', 'aiko'],
  },
  {
    day: THU,
    at: '20:15',
    who: 'priya',
    // The photo is 'meal-noodles' in each variant, so a new dish here has to be one with noodles.
    does: (life) =>
      life.eat(
        turn(
          'Noodle soup',
          'Ramen with an egg',
          'Noodles with peanuts',
          'Miso noodles',
          'Hot and sour noodles',
        ),
        'dinner',
        turn([520, 26, 68, 15], [590, 32, 70, 20], [640, 24, 76, 26], [480, 22, 68, 12], [500, 24, 70, 13]),
        { photo: 'meal-noodles' },
      ),
    bumps: ['theo'],
  },
  {
    day: FRI,
    at: '10:30',
    who: 'maya',
    // The variants are told in order of time: the grant's first draft in the second, its last
    // draft in the fourth.
    does: (life) =>
      life.lockIn(turn(120, 100, 110, 90, 115), {
        title: turn(
          'Deep work',
          'The grant, first draft',
          'Reviews',
          'The grant, last draft',
          'Planning spring',
        ),
        block: true,
      }),
    bumps: ['jonas'],
  },
  {
    day: FRI,
    at: '15:10',
    who: 'aiko',
    // The poster is studied in the first variant and painted in the second, so these keep their
    // order.
    does: (life) =>
      life.task(
        turn(
          'Colour study for the poster',
          'Paint the first poster',
          'Mix the blues for the mural',
          'Sketch the market',
          'Cards for the shop',
        ),
        turn(140, 160, 75, 95, 120),
        'task-paint',
      ),
    bumps: ['priya', 'maya'],
  },
  {
    day: FRI,
    at: '19:05',
    who: 'maya',
    // The lateral raise keeps its weight of 15 and varies the second number instead, between 14
    // and 18.
    does: (life) =>
      life.lift('Upper body', turn(55, 52, 57, 54, 48), {
        'Incline Dumbbell Press': [[turn(45, 45, 50, 50, 40), 10, 3]],
        'Lat Pulldown': [[turn(110, 115, 115, 120, 105), 10, 3]],
        'Lateral Raise': [[15, turn(15, 16, 17, 18, 14), 3]],
      }),
    bumps: ['theo'],
  },
  {
    day: SAT,
    at: '10:20',
    who: 'theo',
    // The first number is miles, and the words quote it: 8.1 goes with 'Eight miles!', 10 with
    // 'Ten miles!' and 'TEN!'. As on Tuesday, the functions keep it to one run.
    does: (life) =>
      turn(
        () => life.run('Long run', 8.1, 76),
        () => life.run('Long run, with wind', 8.6, 83),
        () => life.run('To the lake and back', 9.2, 87),
        () => life.run('Ten miles!', 10, 96),
        () => life.run('Not so long run', 6.2, 58),
      )(),
    bumps: ['maya', 'aiko', 'jonas'],
    says: [
      [
        'aiko',
        turn(
          'Eight miles! I’ll bring the bike next time.',
          'It took my hat.',
          'Did you swim, too?',
          'TEN!',
          'Still further than my car goes.',
        ),
      ],
    ],
  },
  {
    day: SAT,
    at: '13:00',
    who: 'aiko',
    does: (life) =>
      life.eat(
        turn('Green bowl', 'Salad with beets', 'Spinach and chickpeas', 'Market salad', 'Kale, for once'),
        'lunch',
        turn([480, 22, 52, 19], [430, 16, 48, 19], [510, 24, 58, 19], [450, 18, 50, 19], [420, 17, 44, 19]),
        { photo: 'meal-bowl' },
      ),
    bumps: ['priya'],
  },
  {
    day: SUN,
    at: '09:40',
    who: 'jonas',
    does: (life) =>
      life.lockIn(turn(45, 50, 35, 55, 40), {
        title: turn('Reading', 'Reading, no phone', 'Letters', 'A novel, not the thesis', 'Crossword'),
        ended: 'emergency',
      }),
  },
  {
    day: SUN,
    at: '16:30',
    who: 'priya',
    // The first number fits the titles that imply one: 'Five boxes of curry' has 5, and 'Dinners
    // until Thursday' has 4, Monday to Thursday. Priya answers Theo by position, 'How hot?' with
    // 'Two glasses of milk.'
    does: (life) =>
      life.cook(
        turn(
          'Lunches for the week',
          'Soup for everybody',
          'Five boxes of curry',
          'Dinners until Thursday',
          'Breakfasts and a lasagne',
        ),
        turn(8, 10, 5, 4, 9),
        turn(95, 80, 60, 75, 110),
      ),
    bumps: ['maya', 'theo'],
    says: [
      [
        'theo',
        turn(
          'Which one freezes best?',
          'Everybody?',
          'How hot?',
          'And on Thursday?',
          'Lasagne for breakfast?',
        ),
      ],
      [
        'priya',
        turn('The chili.', 'Bring a jar.', 'Two glasses of milk.', 'We come to you.', 'Don’t tempt me.'),
      ],
    ],
  },
  {
    day: SUN,
    at: '19:45',
    who: 'maya',
    does: (life) =>
      life.lockIn(turn(60, 45, 50, 55, 40), {
        title: turn(
          'Plan the week',
          'Week ahead',
          'Calendar and coffee',
          'Next week, and the one after',
          'Plan less this time',
        ),
      }),
    bumps: ['aiko'],
  },
];

/** By weekday, 0 for Sunday: what Priya has begun, and who is locked in, on a day without another plan for it. */
export const busyInWeek = (week: number): readonly Busy[] => busy(turnOf(week));

/**
 * Seven entries, Sunday first, and the type doesn't check that: one put in between would shift the
 * later days. `title` belongs to whoever `locked` names, so the thesis goes with Jonas and the
 * mural with Aiko. That name is fixed for a weekday, while task and title change with the week:
 * entry 3, Wednesday, gives 'Talk for May, the middle' and 'Thesis, sources' in week 1.
 */
const busy = (turn: Turn): readonly Busy[] => [
  {
    task: turn(
      'Repot the whole balcony',
      'Wash the windows',
      'Mend the grey coat',
      'Clean the oven',
      'Empty the cellar',
    ),
    locked: 'aiko',
    title: turn(
      'Sketches for the mural',
      'Mural, the upper half',
      'Sketches for a cover',
      'Lettering',
      'Birds, forty of them',
    ),
  },
  {
    task: turn(
      'Answer the long emails',
      'Compare the quotes',
      'Read the minutes',
      'Write the newsletter',
      'Update the budget',
    ),
    locked: 'aiko',
    title: turn(
      'Colours for the mural',
      'Cover, three ideas',
      'Paper samples',
      'Shop photos',
      'Cover, the last idea',
    ),
  },
  {
    task: turn(
      'Read the lease, all of it',
      'Practise the talk',
      'Sign the forms',
      'Look for a dentist',
      'Learn ten verbs',
    ),
    locked: 'maya',
    title: turn(
      'Budget for the spring',
      'Interviews',
      'The yearly report',
      'Slides for the board',
      'Two hard calls',
    ),
  },
  {
    task: turn(
      'Draft the talk for May',
      'Talk for May, the middle',
      'Find pictures for the talk',
      'Shorten the talk',
      'Questions after the talk',
    ),
    locked: 'jonas',
    title: turn(
      'Thesis, footnotes',
      'Thesis, sources',
      'Thesis, the maps',
      'Thesis, commas',
      'Thesis, the title',
    ),
  },
  {
    task: turn(
      'Fix the kitchen shelf',
      'Oil the bike',
      'Hang the pictures',
      'Glue the blue cup',
      'Paint the hallway',
    ),
    locked: 'aiko',
    title: turn(
      'Portfolio, page by page',
      'Website',
      'Portfolio, the captions',
      'Letters to galleries',
      'One drawing, slowly',
    ),
  },
  {
    task: turn(
      'Sort the photos of last year',
      'Make the photo book',
      'Back up the laptop',
      'Choose a new phone plan',
      'Unsubscribe from everything',
    ),
    locked: 'jonas',
    title: turn(
      'Thesis, the last chapter',
      'Thesis, thanks to all',
      'Thesis, a second look',
      'Thesis, read aloud',
      'Thesis, the appendix',
    ),
  },
  {
    task: turn(
      'Carry the old books downstairs',
      'Plant the herbs',
      'Sew the curtains',
      'Bake for Sunday',
      'Tidy the desk drawer',
    ),
    locked: 'jonas',
    title: turn(
      'Thesis, figures',
      'Thesis, captions',
      'Slides for the defence',
      'Thesis, page numbers',
      'Old notes',
    ),
  },
];
