/*
 * Pins which lagging muscles get an extra exercise, in what order, and how the split words the
 * training days.
 */
import { describe, expect, it } from 'vitest';
import { physiqueAdjustments } from './physique';

describe('add-on exercises', () => {
  const low = 'low' as const;

  it('go to the four muscles that most surely lag behind', () => {
    const added = physiqueAdjustments({
      groups: [
        { muscle: 'chest', development: 'average', confidence: 1 },
        { muscle: 'abs', development: low },
        { muscle: 'delts', development: low, confidence: 0.9 },
        { muscle: 'quads', development: low, confidence: 0.2 },
        { muscle: 'calves', development: low, confidence: 0.7 },
        { muscle: 'lats', development: low },
      ],
    });
    // Abs and lats carry no confidence and count as 0.5, so they follow 0.9 and 0.7 in their input
    // order. Quads at 0.2 come fifth and are cut; chest is left out as average.
    expect(added.map((add) => add.muscle)).toEqual(['delts', 'calves', 'abs', 'lats']);
    expect(added[0]).toEqual({
      muscle: 'delts',
      title: '+2 sets of lateral raises',
      sub: '2 × 15 · Upper A and Upper B',
      exercise: 'Lateral raise',
      sets: 2,
      reps: 15,
    });
  });

  it('name the training days of the split', () => {
    const [add] = physiqueAdjustments({ groups: [{ muscle: 'calves', development: low }] }, 'ppl');
    expect(add?.sub).toBe('4 × 12 · Leg days');
  });
});
