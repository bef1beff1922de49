/*
 * Takes newcomers through the onboarding questions, with clicks, with keys alone and without a
 * connection, and checks that their answers become the plan that the app goes by. `answerSteps`
 * gets a table of steps and the buttons to press in each; where a slider has to be moved, the walk
 * is split into several calls with the move between them. The results are read from the pages that
 * use the plan, and once from the backend. A last test looks for covered words in a very low
 * window. All tests share one backend.
 */
import type { V2Answers } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { answerSteps, type Brovik, button, holdAnswers, pressEnter, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/**
 * Needs the name form on show, as it is once onboarding has led to `/lock`. Enter in the last
 * field sends the form.
 */
async function tellName(page: Page) {
  await page.getByLabel('First name').fill('Sam');
  await page.getByLabel('Last name').fill('Rivers');
  await page.keyboard.press('Enter');
  await tab(page, 'Focus').waitFor();
}

test('a newcomer gets a plan, also one who leaves half-way, and Food and Gym follow it', async () => {
  const page = await brovik.open('/');
  await button(page, 'Start').click();
  await answerSteps(page, {
    goals: [/^Less phone/, /^Stronger/, /^Leaner/, 'Continue'],
    hours: ['Continue'],
    reflection: ['I want them back'],
  });
  const days = page.getByRole('slider', { name: 'Training days a week' });
  await days.press('ArrowLeft');

  // Leaves before Continue is pressed and comes in again by the front door. The app must return to
  // this very step with the moved slider: one step left of 4 is 3, just as one step right makes 5
  // in the test without a connection.
  await page.goto(brovik.backend.url);
  await page.waitForURL('**/train-days');
  expect(await days.getAttribute('aria-valuenow')).toBe('3');
  await answerSteps(page, {
    'train-days': ['Continue'],
    split: [/^Full body.*Recommended/],
    about: ['Male', 'Continue'],
    'body-goal': [/^Lose fat/],
    'goal-weight': ['Continue'],
    'screen-time': ['Continue'],
  });

  await page.waitForURL('**/plan');
  // The plan has to outlast a reload before it is accepted, not only the single answers.
  await page.reload();
  // A plan that is changed on its page is the one that counts.
  await page.getByRole('tab', { name: 'Desk' }).click();
  await answerSteps(page, { plan: ['Looks right'], verav: [/^Not yet/], photo: ['Not now'] });
  await page.waitForURL('**/lock');
  await tellName(page);

  await tab(page, 'Food').click();
  // This number stands for the plan as it was accepted, with the answers to lose fat and train 3
  // days; the test that gains muscle on 5 days ends at 2,600.
  await page.getByText('0 of 1,670 kcal eaten').waitFor();
  await tab(page, 'Gym').click();
  await page.getByText('Today · Full body, week 1').waitFor();
});

test('once it is finished in one tab, no other asks on', async () => {
  const page = await brovik.open('/');
  await button(page, 'Start').click();
  // The goals decide which steps follow: with this one alone there are no questions about training
  // or the body, and `reflection` leads on to `screen-time`.
  await answerSteps(page, { goals: [/^Less phone/, 'Continue'], hours: ['Continue'] });
  await button(page, 'I want them back').waitFor();
  // A page of the same context shares its storage, as two tabs of one browser do.
  const otherTab = await page.context().newPage();
  await otherTab.goto(page.url());
  await button(otherTab, 'I want them back').waitFor();
  await answerSteps(page, {
    reflection: ['I want them back'],
    'screen-time': ['Continue'],
    plan: ['Looks right'],
    verav: [/^Not yet/],
    photo: ['Not now'],
  });
  // Nothing is pressed in this tab: it has to notice by itself that the questions are done with.
  await otherTab.waitForURL('**/lock');
});

/** Walks with the Tab key to a button, and presses it. */
async function pressByKey(page: Page, name: string | RegExp) {
  const wanted = button(page, name);
  await wanted.waitFor();
  // Matches only while the wanted button itself has the focus, so its count tells whether the walk
  // has arrived.
  const reached = wanted.and(page.locator(':focus'));
  // The count comes first, so a button that has the focus already costs no Tab. After 20 keys the
  // walk gives up, and `reached` still matches nothing.
  for (let steps = 0; steps < 20 && (await reached.count()) === 0; steps++) await page.keyboard.press('Tab');
  await pressEnter(reached);
}

test('the keyboard alone leads to a plan; going back keeps every answer', async () => {
  const page = await brovik.open('/');
  const press = (name: string | RegExp) => pressByKey(page, name);
  await press('Start');
  await answerSteps(page, { goals: [/^Leaner/, 'Continue'] }, press);
  const age = page.getByRole('slider', { name: 'Age' });
  await age.focus();
  await page.keyboard.press('ArrowRight');
  await answerSteps(page, { about: ['Female', 'Continue'] }, press);

  await page.waitForURL('**/body-goal');
  await press('Back');
  await page.waitForURL('**/about');
  expect(await age.getAttribute('aria-valuetext')).toBe('31');
  // `about` gets only Continue this time, as the choice made before going back must still stand.
  // Saying yes in `verav` brings the additional step `pair`.
  await answerSteps(
    page,
    {
      about: ['Continue'],
      'body-goal': [/^Maintain/],
      plan: ['Looks right'],
      verav: [/^Yes, I have one/],
      pair: ['Continue'],
      photo: ['Not now'],
    },
    press,
  );
  await page.waitForURL('**/lock');
  // Without a mouse the focus has to be in the first field on arrival, and on the page's `main`
  // once the form is sent.
  await page.getByLabel('First name').and(page.locator(':focus')).waitFor();
  await tellName(page);
  await page.locator('main:focus').waitFor();
});

test('begun without a connection, it ends with an account that knows every answer', async () => {
  const page = await brovik.open('/');
  await button(page, 'Start').waitFor();
  // The route below reads this on each request, so setting it to false later restores the
  // connection without removing the route.
  let offline = true;
  const calls = /^\/(auth|me|v2|profile|lock|nutrition|alarm)\b/;
  // Page addresses and calls share paths such as `/lock`. Documents are let through so that the
  // reload still works, while the calls from the page are aborted.
  await page.route(
    ({ pathname }) => calls.test(pathname),
    (route) => (offline && route.request().resourceType() !== 'document' ? route.abort() : route.continue()),
  );
  await button(page, 'Start').click();
  await answerSteps(page, { goals: [/^Stronger/, 'Continue'] });
  await page.getByRole('slider', { name: 'Training days a week' }).press('ArrowRight');
  await answerSteps(page, {
    'train-days': ['Continue'],
    split: [/^My own split/],
    about: ['Male', 'Continue'],
    'body-goal': [/^Gain muscle/],
    'goal-weight': ['Continue'],
    plan: ['Looks right'],
    verav: [/^Not yet/],
    photo: ['Not now'],
  });
  await tab(page, 'Focus').waitFor();
  await page.reload();
  await tab(page, 'Focus').waitFor();

  await tab(page, 'Food').click();
  await page.getByText("Couldn't load today").waitFor();

  // Both waits are set up before the connection returns; otherwise the answers could pass before
  // anyone listens.
  const signedIn = page.waitForResponse('**/auth/device');
  const told = page.waitForResponse(
    (answer) => answer.url().endsWith('/v2/onboarding/answers') && answer.request().method() === 'PUT',
  );
  offline = false;
  const { token } = await (await signedIn).json();
  // The backend may be asked only after the page has delivered its answers, or the read could
  // overtake the write.
  await told;
  const { answers } = await brovik.call<{ answers: V2Answers }>(
    'GET /v2/onboarding/answers',
    undefined,
    token,
  );
  // The 5 is the slider's 4 and one step right, and `custom` comes from choosing an own split.
  // Nobody set 178: Continue took the goal weight that the step proposed.
  expect(answers).toMatchObject({ trainDays: 5, split: 'custom', bodyGoal: 'gain', goalWeightLb: 178 });
  await tellName(page);
  await page.getByText('0 of 2,600 kcal eaten').waitFor();

  await page.goto(`${brovik.backend.url}/gym/plan-setup`);
  await expect.poll(() => button(page, '5 days a week').getAttribute('aria-pressed')).toBe('true');
});

test('in a low window, as at a zoom of 200 %, nothing covers the words', async () => {
  // 640 by 320 is what a window of 1280 by 640 has left at a zoom of 200 %.
  const low = { viewport: { width: 640, height: 320 }, reducedMotion: 'reduce' as const };
  // Asks which element lies on top at the middle of the words. For a box at left 20, top 300, 100
  // wide and 20 high that is the point (70, 310). A bar over it gives another element, and a point
  // outside the window gives null; `contains` answers false to both.
  const isSeen = (page: Page, text: string | RegExp) =>
    page.getByText(text).evaluate((words) => {
      const { left, top, width, height } = words.getBoundingClientRect();
      return words.contains(document.elementFromPoint(left + width / 2, top + height / 2));
    });
  // The wheel scrolls what lies under the mouse, so the mouse goes over the page first. Each poll
  // scrolls on, as content that loads late can make the page longer.
  const see = async (page: Page, text: string | RegExp) => {
    await page.mouse.move(320, 100);
    const scrolled = async () => {
      await page.mouse.wheel(0, 1000);
      return isSeen(page, text);
    };
    await expect.poll(scrolled, { timeout: 10_000 }).toBe(true);
  };
  await see(await brovik.open('/', low), /^Lock the phone/);

  const session = await brovik.createAccount();
  await see(await brovik.openAs(session, '/fuel/camera?slot=lunch', low), 'Upload a photo of your meal.');
  await see(await brovik.openAs(session, '/lock/alarm', low), 'Add an alarm');
  const sheet = await brovik.openAs(session, '/fuel', low);
  // What was eaten before comes while the sheet goes to its form, and takes less room than its stand-in.
  const answer = await holdAnswers(sheet, '**/v2/fuel/usual?*');
  await sheet.goto(`${brovik.backend.url}/fuel/log?slot=lunch`);
  await button(sheet, /^Type it in/).click();
  // Lets the move to the form begin, so that the held answer changes the height in the middle of
  // it. After the longer wait the form has to be in sight without any scrolling by the test, which
  // is why `isSeen` is used here and not `see`.
  await sheet.waitForTimeout(50);
  answer();
  await sheet.waitForTimeout(700);
  await expect.poll(() => isSeen(sheet, 'What you ate')).toBe(true);
});
