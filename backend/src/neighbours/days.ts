import type { Life } from './lives';

export type Name = 'maya' | 'theo' | 'priya' | 'jonas' | 'aiko';

export interface Happening {
  /** Of the week, 0 for Sunday, and the time on its clock. */
  day: number;
  at: string;
  who: Name;
  does: (life: Life) => string | undefined;
  bumps?: Name[];
  says?: [Name, string][];
}

const [SUN, MON, TUE, WED, THU, FRI, SAT] = [0, 1, 2, 3, 4, 5, 6];

/** What the neighbours do, week after week. Who starts the backend on any day finds the last seven. */
export const WEEK: readonly Happening[] = [
  {
    day: MON,
    at: '06:34',
    who: 'aiko',
    does: (life) => life.wakeUp(6 * 60 + 30, 4),
    bumps: ['theo'],
  },
  {
    day: MON,
    at: '08:10',
    who: 'priya',
    does: (life) =>
      life.eat('Pancakes and coffee', 'breakfast', [610, 24, 78, 21], { photo: 'meal-pancakes' }),
    bumps: ['maya', 'jonas'],
    says: [['jonas', 'Save me one.']],
  },
  {
    day: MON,
    at: '11:40',
    who: 'jonas',
    does: (life) =>
      life.lockIn(95, { title: 'Thesis, chapter three', block: true, film: 'Ninety minutes, one chapter.' }),
    bumps: ['priya', 'aiko', 'theo'],
    says: [
      ['priya', 'The sun moves faster than your cursor.'],
      ['jonas', 'It was a hard paragraph.'],
    ],
  },
  {
    day: MON,
    at: '18:52',
    who: 'maya',
    does: (life) =>
      life.lift(
        'Push',
        62,
        {
          'Bench Press': [
            [145, 5, 3],
            [125, 8],
          ],
          'Overhead Press': [[85, 6, 3]],
          'Triceps Pushdown': [[50, 12, 3]],
        },
        { photos: ['lift-press', 'lift-done'], caption: 'New plates, same plan.' },
      ),
    bumps: ['theo', 'jonas', 'priya'],
    says: [
      ['theo', 'Strong!'],
      ['aiko', 'Teach me that setup.'],
      ['maya', 'Thursday, six o’clock.'],
    ],
  },
  {
    day: TUE,
    at: '07:25',
    who: 'theo',
    does: (life) => life.run('Morning loop', 4.2, 38, '9:03 /mi'),
    bumps: ['aiko'],
  },
  {
    day: TUE,
    at: '12:45',
    who: 'maya',
    does: (life) =>
      life.eat('Chicken, rice and greens', 'lunch', [640, 52, 70, 14], {
        items: [
          ['Grilled chicken', 280],
          ['White rice', 205],
          ['Broccoli', 55],
          ['Avocado', 100],
        ],
      }),
    bumps: ['priya'],
  },
  { day: TUE, at: '16:20', who: 'aiko', does: (life) => life.lockIn(50, { title: 'Portfolio' }) },
  {
    day: TUE,
    at: '19:30',
    who: 'jonas',
    does: (life) =>
      life.lift(
        'Pull',
        48,
        {
          'Pull Up': [[0, 8, 3]],
          'Barbell Row': [[115, 8, 3]],
          'Bicep Curl': [[25, 12, 3]],
        },
        { cardio: true },
      ),
    bumps: ['maya'],
    says: [['maya', 'Bodyweight for eight, since when?']],
  },
  {
    day: WED,
    at: '09:05',
    who: 'priya',
    does: (life) => life.task('Finish the slides for Friday', 85, 'task-desk'),
    bumps: ['jonas', 'aiko'],
    says: [['aiko', 'Enjoy the free evening!']],
  },
  {
    day: WED,
    at: '13:15',
    who: 'theo',
    does: (life) => life.lockIn(30, { title: 'Inbox zero', ended: 'timer' }),
  },
  {
    day: WED,
    at: '17:40',
    who: 'aiko',
    does: (life) => life.scan(71, 3, 'Shoulders 74 +4|Back 70 +3|Quads 69 +2'),
    bumps: ['maya', 'priya', 'theo', 'jonas'],
    says: [['maya', 'Those shoulders. All that swimming!']],
  },
  {
    day: THU,
    at: '07:31',
    who: 'jonas',
    does: (life) => life.wakeUp(7 * 60, 'missed'),
    says: [['priya', 'Again?']],
  },
  {
    day: THU,
    at: '18:58',
    who: 'theo',
    does: (life) =>
      life.lift(
        'Legs',
        70,
        {
          'Back Squat': [[225, 5, 4]],
          'Romanian Deadlift': [[185, 8, 3]],
          'Leg Press': [[320, 10, 3]],
          'Calf Raise': [[90, 15, 3]],
        },
        { photos: ['lift-wide'] },
      ),
    bumps: ['maya', 'aiko'],
    says: [['jonas', 'See you on the stairs tomorrow.']],
  },
  {
    day: THU,
    at: '19:02',
    who: 'maya',
    does: (life) =>
      life.lift('Legs', 64, {
        'Back Squat': [[155, 6, 4]],
        'Hip Thrust': [[185, 10, 3]],
        'Leg Curl': [[70, 12, 3]],
      }),
    bumps: ['theo', 'aiko'],
  },
  {
    day: THU,
    at: '20:15',
    who: 'priya',
    does: (life) => life.eat('Noodle soup', 'dinner', [520, 26, 68, 15], { photo: 'meal-noodles' }),
    bumps: ['theo'],
  },
  {
    day: FRI,
    at: '10:30',
    who: 'maya',
    does: (life) => life.lockIn(120, { title: 'Deep work', block: true }),
    bumps: ['jonas'],
  },
  {
    day: FRI,
    at: '15:10',
    who: 'aiko',
    does: (life) => life.task('Colour study for the poster', 140, 'task-paint'),
    bumps: ['priya', 'maya'],
  },
  {
    day: FRI,
    at: '19:05',
    who: 'maya',
    does: (life) =>
      life.lift('Upper body', 55, {
        'Incline Dumbbell Press': [[45, 10, 3]],
        'Lat Pulldown': [[110, 10, 3]],
        'Lateral Raise': [[15, 15, 3]],
      }),
    bumps: ['theo'],
  },
  {
    day: SAT,
    at: '10:20',
    who: 'theo',
    does: (life) => life.run('Long run', 8.1, 76, '9:23 /mi'),
    bumps: ['maya', 'aiko', 'jonas'],
    says: [['aiko', 'Eight miles! I’ll bring the bike next time.']],
  },
  {
    day: SAT,
    at: '13:00',
    who: 'aiko',
    does: (life) => life.eat('Green bowl', 'lunch', [480, 22, 52, 19], { photo: 'meal-bowl' }),
    bumps: ['priya'],
  },
  {
    day: SUN,
    at: '09:40',
    who: 'jonas',
    does: (life) => life.lockIn(45, { title: 'Reading', ended: 'emergency' }),
  },
  {
    day: SUN,
    at: '16:30',
    who: 'priya',
    does: (life) => life.cook('Lunches for the week', 8, 95),
    bumps: ['maya', 'theo'],
    says: [
      ['theo', 'Which one freezes best?'],
      ['priya', 'The chili.'],
    ],
  },
  {
    day: SUN,
    at: '19:45',
    who: 'maya',
    does: (life) => life.lockIn(60, { title: 'Plan the week' }),
    bumps: ['aiko'],
  },
];
