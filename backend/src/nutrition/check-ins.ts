import {
  addDaysIso,
  CHECKIN_WINDOW_DAYS,
  type DayDate,
  type FuelCheckin,
  type FuelCheckinAnswer,
  type FuelCheckinResponse,
  FuelCheckinSchema,
  sumOf,
  workoutVolume,
} from '@brovik/shared';
import type { Context } from '../context';
import { Refusal } from '../http/refusal';
import { newId } from '../store/ids';
import { kind } from '../store/records';
import { iso } from '../time';
import { gymWorkoutsOf } from '../workouts/workouts';
import { type CheckinData, isEnough, proposal, windowStart } from './check-in';
import { diaryDays } from './meal-history';

const CHECKIN = kind('fuel-checkin', FuelCheckinSchema);
const DAYS_BETWEEN = 7;
/** Another device may have answered it already: the last answer holds. */
const ANSWERABLE: FuelCheckin['state'][] = ['open', 'approved', 'kept', 'dismissed'];

/** The first one comes also to who is on track: they were told to wait for it. */
const asFirst = (checkin: Omit<FuelCheckin, 'id' | 'createdAt'>): typeof checkin =>
  checkin.state === 'open'
    ? checkin
    : {
        ...checkin,
        toKcal: checkin.fromKcal,
        carbs: { ...checkin.carbs, to: checkin.carbs.from },
        fat: { ...checkin.fat, to: checkin.fat.from },
        state: 'open',
      };

/** The coach's weekly look at what somebody eats and weighs. */
export function createCheckins({ locks, now, nutrition, records }: Context) {
  function volumeRise(userId: string, to: DayDate): number | undefined {
    const workouts = gymWorkoutsOf(records, userId);
    const volume = (last: DayDate) =>
      sumOf(
        workouts.filter(({ date }) => date <= last && date > addDaysIso(last, -CHECKIN_WINDOW_DAYS)),
        workoutVolume,
      );
    const before = volume(addDaysIso(to, -CHECKIN_WINDOW_DAYS));
    return before > 0 ? Math.round((volume(to) / before - 1) * 100) : undefined;
  }

  function dataOf(userId: string): CheckinData {
    const to = locks.dayOf(userId);
    const from = windowStart(to);
    const weights = nutrition.weights(userId, from);
    return {
      to,
      weights,
      eaten: diaryDays(nutrition.meals(userId, from, to), []).filter(({ kcal }) => kcal > 0),
      targets: nutrition.settings(userId),
      volumePct: volumeRise(userId, to),
    };
  }

  const save = (userId: string, checkin: FuelCheckin) => records.of(userId).put(CHECKIN, checkin, checkin.id);
  const shown = (checkin: FuelCheckin): FuelCheckinResponse =>
    checkin.state === 'open' ? { state: 'open', checkin } : { state: 'none' };

  /** Whether the user has set other targets than those that an open check-in wants to move. */
  function isOvertaken(userId: string, { state, fromKcal, proteinG, goalLbPerWk }: FuelCheckin): boolean {
    const { kcalTarget, proteinTargetG, goalRateLbPerWk } = nutrition.settings(userId);
    const isSame = kcalTarget === fromKcal && proteinTargetG === proteinG && goalRateLbPerWk === goalLbPerWk;
    return state === 'open' && !isSame;
  }

  /** Puts the targets where an answer wants them. Those that follow from the calories go on doing so. */
  function retarget(userId: string, { toKcal, carbs, prior }: FuelCheckin, back: boolean) {
    if (!back) {
      const own = nutrition.settings(userId).carbsTargetG !== undefined;
      nutrition.changeSettings(userId, { kcalTarget: toKcal, ...(own && { carbsTargetG: carbs.to }) });
    } else if (prior) {
      nutrition.changeSettings(userId, { carbsTargetG: undefined, fatTargetG: undefined, ...prior });
    }
  }

  return {
    /** The check-in of this week; a new one is made when it is due and enough is known. */
    current(userId: string): FuelCheckinResponse {
      const last = records.of(userId).list(CHECKIN, { last: 1 })[0];
      const due = last && addDaysIso(locks.dayOf(userId, Date.parse(last.createdAt)), DAYS_BETWEEN);
      if (last && due && locks.dayOf(userId) < due) {
        const { id, createdAt } = last;
        if (!isOvertaken(userId, last)) return shown(last);
        return shown(save(userId, { ...proposal(dataOf(userId)), id, createdAt }));
      }
      const data = dataOf(userId);
      if (!isEnough(data)) {
        // Who was away for weeks isn't told how they do now by what they did then.
        if (last) return last.to < windowStart(data.to) ? { state: 'none' } : shown(last);
        return { state: 'building', weighIns: data.weights.length, foodDays: data.eaten.length };
      }
      return records.together(() => {
        if (last?.state === 'open') save(userId, { ...last, state: 'replaced' });
        const createdAt = iso(now());
        const made = last ? proposal(data) : asFirst(proposal(data));
        return shown(save(userId, { ...made, id: newId(now()), createdAt }));
      });
    },

    answer(userId: string, id: string, answer: FuelCheckinAnswer['answer']): FuelCheckin {
      const checkin = records.of(userId).get(CHECKIN, id);
      if (!checkin) throw new Refusal(404, 'This check-in is gone.');
      if (!ANSWERABLE.includes(checkin.state))
        throw new Refusal(409, 'A newer check-in has taken its place.');
      const answeredAt = iso(now());
      const { prior, answeredAt: _, ...asked } = checkin;
      return records.together(() => {
        if (checkin.state === 'approved') retarget(userId, checkin, true);
        if (answer === 'undo') return save(userId, { ...asked, state: 'open' });
        if (answer !== 'approve') {
          return save(userId, { ...asked, state: answer === 'keep' ? 'kept' : 'dismissed', answeredAt });
        }
        const { kcalTarget, carbsTargetG, fatTargetG } = nutrition.settings(userId);
        retarget(userId, checkin, false);
        const before = { kcalTarget, carbsTargetG, fatTargetG };
        return save(userId, { ...asked, prior: before, state: 'approved', answeredAt });
      });
    },
  };
}
