/*
 * Lifts three workouts on three past days by moving the browser's clock, then reads them back from
 * the API and compares them set by set. Phone and laptop take turns on one account, so choices
 * made on one must reach the other. `goTo` sets the day and loads the Gym, and `tools` gives the
 * steps of a workout on one page. The workouts build on each other: machines and swaps from
 * earlier ones shape what comes later.
 */
import { addDaysIso, type GymWorkoutsResponse, localDay } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, button, loseAnswers, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true };
const planned = (exerciseId: string, sets: number) => ({ exerciseId, sets, reps: 8 });
const day = {
  id: 'all',
  name: 'All of it',
  exercises: [planned('bench_press', 2), planned('leg_press', 2), planned('db_curl', 2)],
};

/** Goes to the Gym on another day, as far from today as that. */
async function goTo(page: Page, days: number, hour: number) {
  // Without a zone the text is read as local time: 8 becomes "T08:00:00" on that day.
  const time = new Date(`${addDaysIso(localDay(), days)}T${String(hour).padStart(2, '0')}:00:00`);
  await page.clock.install({ time });
  await page.goto(new URL('/gym', page.url()).href);
}

const tools = (page: Page) => {
  const inFocus = (name: string) => page.getByRole('heading', { name, exact: true }).waitFor();
  // Sets count from 1 as on the screen, while `nth` counts from 0.
  const weight = (set: number) => page.getByRole('textbox', { name: /^Weight in/ }).nth(set - 1);
  return {
    press: (name: string | RegExp) => button(page, name).first().click(),
    inFocus,
    weight,
    lift: async (name: string, set: number, load: string) => {
      // The screen must have come to this exercise by itself; otherwise the numbers would go into
      // the fields of the one before.
      await inFocus(name);
      await weight(set).fill(load);
      await page
        .getByRole('textbox', { name: /^Reps/ })
        .nth(set - 1)
        .fill('8');
      await page
        .getByRole('checkbox')
        .nth(set - 1)
        .click();
    },
    swapFor: async (name: string) => {
      await page.getByPlaceholder('Search exercises').fill(name);
      await button(page, new RegExp(`^${name}`)).click();
      await inFocus(name);
    },
    finish: async () => {
      await button(page, 'Finish').click();
      await page.waitForURL(/\/gym\/summary/);
    },
  };
};

test('a week of workouts reads back as it was lifted', async () => {
  const session = await brovik.createAccount();
  const call = <T>(request: string, body?: object) => brovik.call<T>(request, body, session.token);
  // Begun seven days ago, so that the workouts six, four and two days back fall within it.
  await call('PUT /v2/gym/program', {
    programId: 'custom',
    startedOn: addDaysIso(localDay(), -7),
    weeks: 8,
    customDays: [day],
  });
  const [phone, laptop] = [await brovik.openAs(session, '/gym', PHONE), await brovik.openAs(session, '/gym')];

  // A typing error, a change of machine, and an answer that is lost.
  await goTo(phone, -6, 18);
  const first = tools(phone);
  await first.press('Start All of it');
  await first.lift('Bench press', 1, '1355');
  // Corrected after the set was ticked. The second set is then ticked without typing and must take
  // over the 135, not the 1355.
  await first.weight(1).fill('135');
  await phone.getByRole('checkbox').nth(1).click();
  await first.lift('Leg press', 1, '200');
  await first.press(/change machine/);
  await first.press('Add a machine');
  // Set 1 again, as the new machine begins its own sets. The two read back apart, as 'Leg pressA
  // 200×8' and 'Leg pressB 300×8'.
  await first.lift('Leg press', 1, '300');
  await first.lift('Dumbbell curl', 1, '30');
  await first.lift('Dumbbell curl', 2, '30');
  // Only the first answer is lost. The backend has stored the workout by then, so sending it again
  // must not leave it there twice.
  await loseAnswers(phone, '**/v2/gym/workouts', 1);
  await first.finish();

  // In kilograms, with a swap for today, and finished only the next morning.
  await goTo(laptop, -4, 18);
  const second = tools(laptop);
  await second.press('Start All of it');
  await second.inFocus('Bench press');
  await second.press(/^Weight in pounds/);
  // The comma is a decimal sign: 62.5 kg is read back as 137.789 pounds, and 65 kg as 143.3.
  await second.lift('Bench press', 1, '62,5');
  // To pounds and back to kilograms, which must leave the 62.5 as it was.
  await second.press(/^Weight in kilograms/);
  await second.press(/^Weight in pounds/);
  await second.lift('Bench press', 2, '65');
  // The kilograms were for the bench press alone: 310 reads back as 310 pounds. It also counts for
  // machine B, last used on the phone.
  await second.lift('Leg press', 1, '310');
  await second.lift('Leg press', 2, '310');
  await second.lift('Dumbbell curl', 1, '35');
  await second.press('Swap Dumbbell curl');
  await laptop.getByText('Just today.').waitFor();
  await second.swapFor('Hammer curl');
  await second.lift('Hammer curl', 1, '25');
  // From 18:00 to 8:00 the next day. The workout must keep the day it began on and not count the
  // night as time lifted.
  await goTo(laptop, -3, 8);
  await second.press('Resume All of it');
  await second.finish();

  // Another lift from now on.
  await goTo(phone, -2, 18);
  await first.press('Start All of it');
  await first.inFocus('Bench press');
  // Swapped before any set is done, so it holds for later workouts too. The curl was swapped after
  // a set, for that day alone, and so is back in the preview at the end.
  await first.press('Swap Bench press');
  await phone.getByText('Your next All of it starts with it too.').waitFor();
  await first.swapFor('Dumbbell bench press');
  await first.lift('Dumbbell bench press', 1, '40');
  await first.finish();

  const { workouts } = await call<GymWorkoutsResponse>('GET /v2/gym/workouts');
  // The exact minutes depend on how fast the test runs, so just "under ten" is compared.
  const read = workouts.map(({ date, durationMin = 0, exercises }) => [
    date,
    durationMin < 10,
    ...exercises.map(({ name, machine = '', sets }) =>
      [name + machine, ...sets.map(({ weightLb, reps }) => `${weightLb}×${reps}`)].join(' '),
    ),
  ]);
  // Oldest first, and with the ticked sets only: the last workout was finished after one set and
  // lists nothing else.
  expect(read).toEqual([
    [
      addDaysIso(localDay(), -6),
      true,
      'Bench press 135×8 135×8',
      'Leg pressA 200×8',
      'Leg pressB 300×8',
      'Dumbbell curl 30×8 30×8',
    ],
    [
      addDaysIso(localDay(), -4),
      true,
      'Bench press 137.789×8 143.3×8',
      'Leg pressB 310×8 310×8',
      'Dumbbell curl 35×8',
      'Hammer curl 25×8',
    ],
    [addDaysIso(localDay(), -2), true, 'Dumbbell bench press 40×8'],
  ]);

  await laptop.goto(new URL('/gym/preview?templateId=all', laptop.url()).href);
  await button(laptop, /^Dumbbell bench press.*in place of Bench press/).waitFor();
  await button(laptop, /^Dumbbell curl/).waitFor();
});
