/*
 * Creates two accounts, lets each fill add its part through the backend, and gathers the addresses
 * that the fills answer into one record. The result holds the first account's session beside them.
 */
import type { Brovik } from '../harness';
import { fillCardio } from './cardio';
import { fillFocus } from './focus';
import { fillFood } from './food';
import { fillFriends } from './friends';
import { fillGym } from './gym';
import { fillMealPlan } from './meal-plan';
import { makePerson } from './person';
import { fillProfile } from './profile';
import { fillRecipes } from './recipes';

const DAY_MS = 24 * 60 * 60_000;

/** An account with something on every screen; `clock` is the backend's. */
export async function fillAccount(brovik: Brovik, clock: { behind: number }) {
  const [me, friend] = [await makePerson(brovik, 'Sam Rivers'), await makePerson(brovik, 'Alex Moreno')];
  // Takes fractions too: 0.05 days sets the clock 4,320,000 ms behind.
  const daysAgo = (days: number) => {
    clock.behind = days * DAY_MS;
  };
  const addresses: Record<string, string | string[]> = {};
  const fills = [
    fillFriends,
    fillFocus,
    fillFood,
    fillMealPlan,
    fillRecipes,
    fillGym,
    fillCardio,
    fillProfile,
  ];
  // One after another, since the fills share the accounts and the clock. The reset after each lets
  // the next start at the present.
  for (const fill of fills) {
    Object.assign(addresses, await fill({ me, friend, daysAgo }));
    daysAgo(0);
  }
  return { session: me, addresses };
}
