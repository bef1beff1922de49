/*
 * The built-in cardio plans and the lookup of a plan by its id. Two small builders give a plan its
 * shape: a steady one carries `minutes`, an interval one carries `intervals` and no minutes of its
 * own. The lookup searches this list before the user's plans.
 */
import type { CardioIntervals, CardioPlan, CardioType } from './cardio-records';

/**
 * Without a cue the key is left out altogether, as for 'yoga_flow', instead of being set to
 * undefined.
 */
function steady(id: string, name: string, type: CardioType, minutes: number, cue?: string): CardioPlan {
  return { id, name, type, minutes, ...(cue && { cue }) };
}

/**
 * Sets no `minutes`, as the length follows from the intervals. For 'norwegian_4x4' that is 10 + 4
 * × 4 + 3 × 3 + 5 = 40 minutes, with three rests between four hard parts.
 */
function inIntervals(
  id: string,
  name: string,
  type: CardioType,
  intervals: CardioIntervals,
  cue: string,
): CardioPlan {
  return { id, name, type, intervals, cue };
}

/**
 * Ids must be unique, and a new one hides any plan of the user that has the same id. Names and
 * cues repeat figures from the intervals as text ("8 × 30 s" beside `reps: 8, workSec: 30`), so
 * change them together. `workSec` and `restSec` are seconds, while warm-up and cool-down are
 * minutes.
 */
export const CARDIO_LIBRARY: readonly CardioPlan[] = [
  inIntervals(
    'norwegian_4x4',
    'Norwegian 4×4',
    'run',
    { warmupMin: 10, reps: 4, workSec: 240, restSec: 180, cooldownMin: 5 },
    'Hard at 85–95% of max heart rate, easy jog between',
  ),
  inIntervals(
    'intervals_1min',
    '1-minute intervals',
    'run',
    { warmupMin: 5, reps: 10, workSec: 60, restSec: 60, cooldownMin: 5 },
    'Fast for a minute, then easy for a minute',
  ),
  inIntervals(
    'bike_sprints',
    'Bike sprints 8 × 30 s',
    'bike',
    { warmupMin: 5, reps: 8, workSec: 30, restSec: 90, cooldownMin: 5 },
    'All out for 30 seconds, then spin easy',
  ),
  inIntervals(
    'row_intervals',
    'Row intervals 6 × 2 min',
    'row',
    { warmupMin: 5, reps: 6, workSec: 120, restSec: 60, cooldownMin: 3 },
    'Strong pull, 1 minute easy between',
  ),
  inIntervals(
    'hiit_tabata',
    'Tabata 8 × 20 s',
    'hiit',
    { warmupMin: 3, reps: 8, workSec: 20, restSec: 10, cooldownMin: 2 },
    'As hard as you can, 10 seconds off',
  ),
  steady('zone2_run', 'Zone 2 run', 'run', 40, 'Easy enough to talk in full sentences'),
  steady('easy_run', 'Easy run', 'run', 30, 'Relaxed, conversational pace'),
  steady('tempo_run', 'Tempo run', 'run', 25, 'Comfortably hard, a few words at a time'),
  steady('long_run', 'Long run', 'run', 60, 'Slow and steady'),
  steady('zone2_bike', 'Zone 2 ride', 'bike', 45, 'Easy enough to talk in full sentences'),
  steady('steady_row', 'Steady row', 'row', 20, 'Smooth, even strokes'),
  steady('incline_walk', 'Incline walk 12-3-30', 'walk', 30, 'Incline 12, 3 mph'),
  steady('stair_climber', 'Stair climber', 'stairs', 20, 'Steady pace, no leaning on the rails'),
  steady('elliptical', 'Elliptical', 'elliptical', 30, 'Moderate, steady'),
  steady('swim', 'Swim', 'swim', 30, 'Easy laps'),
  steady('yoga_flow', 'Yoga flow', 'yoga', 30),
  steady('yoga_recovery', 'Recovery yoga', 'yoga', 20, 'Slow, long holds'),
  steady('mobility', 'Mobility', 'mobility', 15),
  steady('warmup_bike', 'Bike warm-up', 'bike', 8, 'Easy spin, build to a light sweat'),
  steady('warmup_row', 'Row warm-up', 'row', 5, 'Easy, then a little harder'),
  steady('warmup_walk', 'Incline walk warm-up', 'walk', 10, 'Brisk, slight incline'),
];

/** The plan of that id: the library's, else the user's own. */
export function findCardioPlan(
  id: string | undefined,
  customPlans: readonly CardioPlan[] = [],
): CardioPlan | undefined {
  const hasId = (plan: CardioPlan) => plan.id === id;
  // A missing or empty id ends here without a search, so a custom plan whose id is '' can't be
  // found.
  return id ? (CARDIO_LIBRARY.find(hasId) ?? customPlans.find(hasId)) : undefined;
}
