/*
 * Trains on the live workout page as a phone user would and then compares what the backend has
 * stored. Both tests begin with an account of their own that repeats an earlier workout, so they
 * can share one backend. The first goes through a whole session with a superset, a swap, a reload
 * and failing connections; the second reorders the strip of exercises and adds one that the search
 * doesn't know. Each check-off moves the page on, so the tests wait for the next lift's heading
 * before they act again.
 */
import type { GymWorkoutResponse, GymWorkoutsResponse } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, loseAnswers, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true };
/**
 * Two sets of ten reps at one weight, enough for a superset to go round twice.
 */
const lift = (name: string, exerciseId: string, weightLb: number) => ({
  name,
  exerciseId,
  sets: [1, 2].map(() => ({ weightLb, reps: 10 })),
});

/** A page on a workout that was done before, started again. */
async function startAgain() {
  // A new account each time, so nothing from another test shows up in its workouts.
  const session = await brovik.createAccount();
  const exercises = [
    lift('Bench press', 'bench_press', 135),
    lift('Barbell row', 'barbell_row', 115),
    lift('Dumbbell curl', 'db_curl', 30),
  ];
  const before = { date: '2026-03-02', title: 'Upper', exercises };
  const { workout } = await brovik.call<GymWorkoutResponse>('POST /v2/gym/workouts', before, session.token);
  const page = await brovik.openAs(session, `/gym/live?repeat=${workout.id}`, PHONE);
  // Asks the backend anew at each call and leaves out the earlier workout, so what remains was
  // saved by the test.
  const saved = async () =>
    (
      await brovik.call<GymWorkoutsResponse>('GET /v2/gym/workouts', undefined, session.token)
    ).workouts.filter(({ id }) => id !== workout.id);
  return { page, saved };
}

/**
 * These are looked up at the moment of use, so they go on working after a reload.
 */
const tools = (page: Page) => ({
  button: (name: string | RegExp) => page.getByRole('button', { name }),
  // The name must match exactly, since by default a part of a heading would do.
  inFocus: (name: string) => page.getByRole('heading', { name, exact: true }).waitFor(),
  weight: page.getByRole('textbox', { name: 'Weight in pounds' }),
  /** Checks off the set that comes next. */
  check: () => page.getByRole('checkbox', { checked: false }).first().click(),
});

test('a whole workout is saved once, with every set, over a reload and two lost connections', async () => {
  const { page, saved } = await startAgain();
  const { button, inFocus, check, weight } = tools(page);

  await inFocus('Bench press');
  await button('Bench press options').click();
  await button('Superset with…').click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Barbell row/ })
    .click();
  // The first unchecked box on the page is taken, whichever lift it belongs to. Hence the wait for
  // a heading between two checks.
  await check();
  await inFocus('Barbell row');
  // The rest comes after both lifts of the superset had a set, not between them.
  await check();
  const rest = page.getByRole('timer', { name: 'Rest' });
  await rest.waitFor();
  // The narrowest phone, too, shows what its buttons do.
  await page.setViewportSize({ width: 320, height: 640 });
  // Text wider than its box is cut off. The function runs in the browser, so it can use nothing
  // but its argument.
  const isCut = (text: Element) => text.scrollWidth > text.clientWidth;
  for (const label of ['−15 s', '+15 s', 'Skip'])
    expect(await rest.getByText(label, { exact: true }).evaluate(isCut)).toBe(false);
  await page.setViewportSize(PHONE.viewport);
  await inFocus('Bench press');
  // Tab goes from here to Skip, and Enter presses it: the rest is ended by keyboard alone.
  await button('+15 s').focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  // With the timer gone, the focus must have moved on to the next set and not got lost.
  await button(/^Set 2\. /)
    .and(page.locator(':focus'))
    .waitFor();
  await check();
  await inFocus('Barbell row');
  await check();

  await inFocus('Dumbbell curl');
  await button('Swap Dumbbell curl').click();
  await page.getByPlaceholder('Search exercises').fill('hammer');
  await button(/^Hammer curl/).click();
  await inFocus('Hammer curl');
  // Typed by hand, as the swapped-in lift has no earlier weight in this account.
  await weight.first().fill('35');
  await check();
  await page.reload();
  await inFocus('Hammer curl');
  // The wait accepts a single match only, so exactly one set is checked after the reload.
  await page.getByRole('checkbox', { checked: true }).waitFor();
  await weight.nth(1).fill('35');
  await check();
  // Then at once a lighter one.
  await button('Add set').click();
  await weight.last().fill('20');
  await check();

  const failed = page.getByRole('alertdialog', { name: "Couldn't save yet" });
  // First loss: the request can't leave the device. The app has to say so and keep the workout for
  // another try.
  await page.context().setOffline(true);
  await button('Finish').click();
  await failed.waitFor();
  await button('OK').click();
  await page.context().setOffline(false);
  // The first answer is lost.
  await loseAnswers(page, '**/v2/gym/workouts', 1);
  // Second loss: one click has to reach the summary although the first answer never arrives.
  await button('Finish').click();
  await page.waitForURL(/\/gym\/summary/);

  // The second column is the superset's letter or else the id of the lift that was swapped out.
  // Nobody typed the 140 and 120: the page itself offered 5 lb more than last time's 135 and 115.
  const done = await saved();
  // Sending again after a lost answer must not store a second workout.
  expect(done).toHaveLength(1);
  expect(
    done[0]?.exercises.map(({ name, superset, swappedFrom, sets }) => [
      name,
      superset ?? swappedFrom,
      ...sets.map(({ weightLb }) => weightLb),
    ]),
  ).toEqual([
    ['Bench press', 'A', 140, 140],
    ['Barbell row', 'A', 120, 120],
    ['Hammer curl', 'db_curl', 35, 35, 20],
  ]);
  // Once saved, the workout must not be offered for going on.
  await page.goto(new URL('/gym/live', page.url()).href);
  await page.getByText('No workout in progress').waitFor();
});

test('exercises are put in order by hand, and a lift is found, added and looked up', async () => {
  const { page } = await startAgain();
  const { button, inFocus, check } = tools(page);
  await inFocus('Bench press');
  const names = () => page.getByRole('listitem').allInnerTexts();

  // Until then the app's opening lies over it.
  await page.getByRole('listitem').first().click();
  const from = await page.getByRole('listitem').first().boundingBox();
  const to = await page.getByRole('listitem').nth(1).boundingBox();
  // A box is null when its element isn't visible.
  if (!from || !to) throw new Error('The strip is not there.');
  await page.mouse.move(from.x + 20, from.y + 20);
  await page.mouse.down();
  // The item grows when it is picked up; moving the mouse earlier might not drag it.
  await expect.poll(() => page.getByRole('listitem').first().getAttribute('style')).toContain('scale');
  // Four fifths of the neighbour's width is enough to change places with it.
  await page.mouse.move(from.x + 20 + to.width * 0.8, from.y + 20, { steps: 5 });
  await page.mouse.up();
  await expect.poll(names).toEqual(['Barbell row', 'Bench press', 'Dumbbell curl']);

  // Bench press is still the lift in focus, so the new one lands behind it and not at the end.
  await button('Add an exercise after this one').click();
  await page.getByPlaceholder('Search exercises').fill('Sled drag home');
  await button(/^Add “Sled drag home”/).click();
  await button('Add (1)').click();
  await expect.poll(names).toEqual(['Barbell row', 'Bench press', 'Sled drag home', 'Dumbbell curl']);

  // It gives the focus back once it has closed.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // A lift of one's own needs no weight, but reps.
  await button(/^Up next Sled drag home/).click();
  await inFocus('Sled drag home');
  await check();
  await page.getByText('Type the reps first, then check it off.').waitFor();
  // No field was clicked, so this works only if the refusal put the focus on the reps.
  await page.keyboard.type('12');
  await page.keyboard.press('Enter');
  // The next lift comes into focus, and its place in the strip into sight.
  await inFocus('Dumbbell curl');
  // NaN is less than nothing, so the poll goes on while there is no box.
  const rightEnd = async () => {
    const box = await page.getByRole('listitem').last().boundingBox();
    return box ? box.x + box.width : Number.NaN;
  };
  // Polled, because the strip may still be scrolling.
  await expect.poll(rightEnd).toBeLessThan(PHONE.viewport.width);
});
