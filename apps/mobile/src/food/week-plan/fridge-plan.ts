/*
 * Builds the ordered steps for storing a week's batch cooking: cook and portion, fill the fridge,
 * fill the freezer, then one thaw step for each evening that needs it. `mealFreezerPlan` decides
 * which days are chilled, frozen or thawed; this code counts the portions and words the steps. The
 * fridge and freezer steps are left out when they have no days.
 */
import {
  type DayDate,
  joinAnd,
  localDay,
  type Meal,
  type MealPlan,
  mealDaysSincePrep,
  mealFreezerPlan,
  mealIsFrozen,
  mealWeekday,
  sumOf,
} from '@brovik/shared';

import { notificationsAvailable } from '@/native/notifications';

import { dayList, eatenOn, inSlotOrder, isBatch, nightName, prepDayOf } from '../plan/meals';
import { thawAt } from '../plan/thaw-reminders';
import { addDays } from '../plan/weeks';

export interface FridgeStep {
  icon: 'chef' | 'check' | 'zap' | 'bell';
  over: string;
  title: string;
  sub?: string;
  /** The next one to do. */
  isLit?: boolean;
}

const mealsText = (count: number) => `${count} ${count === 1 ? 'meal' : 'meals'}`;

/** Where the cooked food goes, and when it comes out again. */
export function fridgeSteps(
  plan: MealPlan,
  week: DayDate,
  prepDayName: string,
  remindersOn: boolean,
  now = new Date(),
): FridgeStep[] {
  const { fridge, freezer, thaw } = mealFreezerPlan(plan);
  // Weekday on which the week opens; day names and the count of days since the prep both depend on
  // it.
  const opening = mealWeekday(week);
  const batches = inSlotOrder(plan.meals.filter(isBatch));
  // Counts what is cooked, whereas `portions` counts what will be eaten, so the two can differ.
  const containers = sumOf(batches, ({ serves }) => serves);
  // Days on which this batch is still eaten, narrowed to its frozen or its chilled portions; one
  // batch can have both.
  const daysOf = (batch: Meal, frozen: boolean) =>
    eatenOn(batch).filter((day) => mealIsFrozen(plan, batch, day) === frozen);
  // A batch may have been cooked for more days than it is still eaten on.
  const portions = (frozen: boolean) => plan.people * sumOf(batches, (batch) => daysOf(batch, frozen).length);
  const names = (days: readonly number[]) => dayList(days, true, opening);

  const steps: FridgeStep[] = [
    {
      icon: 'chef',
      over: prepDayName,
      title: `Cook, then portion into ${containers} ${containers === 1 ? 'container' : 'containers'}`,
    },
  ];
  if (fridge.length > 0) {
    const prepDay = prepDayOf(plan);
    // The longest wait of a chilled day, at least 1, so food eaten on the prep day itself doesn't
    // read "within 0 days".
    const within = Math.max(1, ...fridge.map((day) => mealDaysSincePrep(day, prepDay, opening)));
    steps.push({
      icon: 'check',
      over: 'Fridge',
      title: names(fridge),
      sub: `${mealsText(portions(false))}, eaten within ${within} ${within === 1 ? 'day' : 'days'}`,
    });
  }
  if (freezer.length > 0) {
    const ofFreezer = batches.filter((batch) => daysOf(batch, true).length > 0);
    // Two batches of the same name are listed once, which also keeps the singular "freezes" right.
    const frozen = [...new Set(ofFreezer.map(({ name }) => name))];
    // Others of the same days stay in the fridge: then it has to say which to freeze.
    const isMixed = freezer.some((day) => fridge.includes(day));
    const verb = frozen.length === 1 ? 'freezes' : 'freeze';
    // Three or more dishes with no day shared with the fridge shorten to "all freeze well";
    // otherwise the dishes are named.
    const how = frozen.length > 2 && !isMixed ? ', all freeze well' : `: ${joinAnd(frozen)} ${verb} well`;
    steps.push({
      icon: 'zap',
      over: 'Freezer',
      title: names(freezer),
      sub: `${mealsText(portions(true))}${how}`,
    });
  }
  const howToBeReminded = notificationsAvailable()
    ? 'Turn on a reminder in Profile › Notifications'
    : 'The Brovik app on your iPhone can remind you';
  // Compares dates, not hours, so tonight's thaw stays lit until midnight. `find` takes the first
  // match, which relies on `thaw` running from early to late.
  const next = thaw.find(({ night }) => addDays(week, night) >= localDay(now));
  // The reminder text is added only while the evening's reminder time is still ahead; after that
  // the step stays without it.
  for (const evening of thaw) {
    const reminder = remindersOn ? 'Brovik reminds you at 8 PM' : howToBeReminded;
    steps.push({
      icon: 'bell',
      over: `${nightName(evening.night, opening)} night`,
      title: `Move ${names(evening.days)} to the fridge`,
      ...(thawAt(week, evening.night) > now && { sub: reminder }),
      isLit: evening === next,
    });
  }
  return steps;
}
