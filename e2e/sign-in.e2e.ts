/*
 * Walks the app through sign-in, links, sign-out and shared use of a browser, as a person at a
 * keyboard would. The tests share one backend, so each test that types a phone number uses numbers
 * no other test has. A sign-in runs in a fixed order: openSignIn reaches the number page,
 * askForCode has a code sent, and enterCode looks that code up in the harness and types it. Where
 * the way to an account is not the point, it is made by calls to the backend and the page opens
 * with its session.
 */
import { type AuthSession, type GymWorkoutResponse, localDay } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { answerSteps, type Brovik, button, pressEnter, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
// If startBrovik fails, brovik stays undefined, and the ?. keeps the clean-up from adding an error
// of its own.
afterAll(() => brovik?.close());

/**
 * Without exact, Playwright also takes a heading that merely contains the name.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const pathOf = (page: Page) => new URL(page.url()).pathname;

/** Asks for a code by the keyboard alone, on the page that takes the number. */
async function askForCode(page: Page, phone: string) {
  // The keyboard types into whatever has the focus, so the field has to hold it first, or the
  // digits are lost.
  await page.getByLabel('Phone number').and(page.locator(':focus')).waitFor();
  await page.keyboard.type(phone);
  await page.keyboard.press('Enter');
}

/**
 * Needs askForCode first, since the harness has a code for a number only once one was asked for.
 */
async function enterCode(page: Page, phone: string) {
  const field = page.getByLabel('6-digit code');
  await field.waitFor();
  await field.fill(brovik.codeFor(phone));
  await field.press('Enter');
}

/** An account that is done with onboarding, and with a workout of this lift. */
async function lifterWith(phone: string, name: string, lift: string) {
  // The same three steps as in the app: start has a code made, codeFor reads it, and verify trades
  // it for the token that the later calls carry.
  await brovik.call('POST /auth/phone/start', { phone });
  const proof = { phone, code: brovik.codeFor(phone) };
  const { token } = await brovik.call<AuthSession>('POST /auth/phone/verify', proof);
  await brovik.call('PATCH /profile', { name, onboardingComplete: true }, token);
  const exercises = [{ name: lift, sets: [{ weightLb: 95, reps: 8 }] }];
  const done = { date: localDay(), title: `${lift} day`, exercises };
  // The id goes into /gym/live?repeat=, which opens a workout with the same lifts.
  return (await brovik.call<GymWorkoutResponse>('POST /v2/gym/workouts', done, token)).workout.id;
}

async function openSignIn(page: Page) {
  await button(page, 'I already have an account').press('Enter');
  await pressEnter(button(page, 'Continue with phone'));
}

test('a newcomer signs in with a phone number and lands on the Focus tab, also after a reload', async () => {
  const page = await brovik.open('/');
  await openSignIn(page);
  await askForCode(page, '+1 555 123 4567');

  const code = page.getByLabel('6-digit code');
  await page.getByText('Sent to (555) 123-4567.').waitFor();
  const right = brovik.codeFor('5551234567');
  // Certain to be wrong: a code of 482913 is met with 000000, and a code of 000000 with 000001.
  await code.fill(right === '000000' ? '000001' : '000000');
  await code.press('Enter');
  await page.getByText("That code didn't match. Try again.").waitFor();
  // The same code still has to work after a miss, with no new one sent.
  await enterCode(page, '5551234567');

  await page.getByText(/^No account is set up for this number yet/).waitFor();
  await button(page, 'Start').click();
  await answerSteps(page, {
    goals: [/^Less phone/, 'Continue'],
    hours: ['Continue'],
    reflection: ['I want them back'],
    'screen-time': ['Continue'],
    plan: ['Looks right'],
    verav: [/^Not yet/],
    photo: ['Not now'],
  });
  await page.getByLabel('First name').fill('Sam');
  await page.getByLabel('Last name').fill('Rivers');
  await button(page, 'Continue').click();
  const focus = page.getByRole('tab', { name: 'Focus' });
  await focus.waitFor();
  expect(pathOf(page)).toBe('/lock');

  // Loads the bare address and not /lock, so that the app itself has to find the way to the tab.
  await page.goto(brovik.backend.url);
  await focus.waitFor();
  await expect.poll(() => pathOf(page)).toBe('/lock');

  // Without a connection the account shows as it was left: nobody asks for the name again.
  await page.route('**/me', (route) => route.abort());
  await page.reload();
  await focus.waitFor();
  // count() answers at once, without waiting, so it means something only after the Focus tab is
  // there.
  expect(await page.getByLabel('First name').count()).toBe(0);
  await page.unroute('**/me');
});

test('the phone number is asked for in a browser that has no idle callbacks, as Safari', async () => {
  const page = await brovik.open('/');
  // An init script runs only in pages loaded after it is added, hence the reload. It goes ahead of
  // the app's own scripts.
  await page.addInitScript(() => Reflect.deleteProperty(window, 'requestIdleCallback'));
  await page.reload();
  await openSignIn(page);
  await askForCode(page, '5551234568');
  await page.getByText('Sent to (555) 123-4568.').waitFor();
});

test('the keyboard stays in the tab in front, begins at a title, and goes on where it left a screen', async () => {
  const page = await brovik.openAs(await brovik.createAccount(), '/you');
  // Profile has to be drawn before the tab changes, or the check for 'Sign out' at the end would
  // prove nothing.
  await page.getByText('Switch account').waitFor();
  await page.getByRole('tab', { name: 'Focus' }).click();
  const routines = button(page, 'Routines');
  await routines.press('Enter');
  // Opening a screen moves the focus to its title, and Back returns it to the button that opened
  // it.
  await heading(page, 'Routines').and(page.locator(':focus')).waitFor();
  await pressEnter(button(page, 'Back'));
  await routines.and(page.locator(':focus')).waitFor();
  expect(await page.getByText('Sign out').isVisible()).toBe(false);
});

test('a link opens its screen over its tab, and only with an account', async () => {
  const page = await brovik.openAs(await brovik.createAccount(), '/lock/schedules');
  await heading(page, 'Routines').waitFor();
  // The link was the first address of this page, so Back has no earlier screen to return to and
  // must still end on the tab.
  await button(page, 'Back').click();
  await expect.poll(() => pathOf(page)).toBe('/lock');

  const stranger = await brovik.open('/lock/schedules');
  await button(stranger, 'I already have an account').waitFor();
});

test('a session that the backend refuses asks to sign in again, with no way around it', async () => {
  const { token } = await brovik.createAccount();
  const account = await brovik.createAccount();
  // The token keeps its length and its beginning, and only its last four characters are replaced,
  // so the backend refuses it while the app still has a session to open with.
  const page = await brovik.openAs({ ...account, token: `${token.slice(0, -4)}AAAA` }, '/gym');
  await heading(page, 'Sign in again').waitFor();
  expect(await button(page, 'Cancel').count()).toBe(0);
});

test('a session that ends while the app is open asks to sign in when the user comes back', async () => {
  const { token } = await brovik.createAccount();
  // A code from the first session is traded for a second one, which can be ended by itself later.
  const { code } = await brovik.call<{ code: string }>('POST /auth/link/start', {}, token);
  const linked = await brovik.call<AuthSession>('POST /auth/link/complete', { code });
  const page = await brovik.openAs(linked);
  // The app has to be up with a session that still works, or this would be the refused session of
  // the test before.
  await button(page, 'Block').waitFor();
  await brovik.call('POST /computers/unlink', {}, linked.token);
  // Sent by hand, as the page never really leaves the front. This is the moment at which the app
  // finds out that its session has ended.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await heading(page, 'Sign in again').waitFor();
});

test('an invitation that is opened signed out makes friends after the sign-in', async () => {
  const friend = await brovik.createAccount({ name: 'Ana Silva' });
  const { code } = await brovik.call<{ code: string }>('GET /referral', undefined, friend.token);
  const page = await brovik.open(`/join?ref=${code}`);
  await openSignIn(page);
  await askForCode(page, '5559876543');
  await enterCode(page, '5559876543');
  const friends = () => brovik.call<{ friends: unknown[] }>('GET /friends', undefined, friend.token);
  // Asked with the friend's token, so it is the backend's word and not the screen's. It is polled
  // because the sign-in may finish before the friendship is made.
  await expect.poll(async () => (await friends()).friends.length).toBe(1);
});

test('a number that saves an account brings back that account and no other', async () => {
  const phone = '5552223333';
  const ana = await brovik.openAs(await brovik.createAccount({ name: 'Ana Silva' }), '/phone?mode=link');
  await askForCode(ana, phone);
  await enterCode(ana, phone);
  await ana.getByRole('tab', { name: 'Profile' }).click();
  await ana.getByText('Ana Silva').waitFor();
  expect(await ana.getByText('Save your account').count()).toBe(0);

  // Ben has an account of his own and tries to save it under Ana's number. That is refused, and
  // Back and Cancel take him out of the two pages.
  const ben = await brovik.openAs(await brovik.createAccount({ name: 'Ben Okafor' }), '/phone?mode=link');
  await askForCode(ben, phone);
  await enterCode(ben, phone);
  await ben.getByText('That number already has a Brovik account.').waitFor();
  await button(ben, 'Back').click();
  await button(ben, 'Cancel').click();

  await ben.getByRole('tab', { name: 'Profile' }).click();
  await ben.getByText('Switch account').click();
  // The same number once more, now to sign in and not to link: it opens Ana's account in the
  // browser that had Ben's.
  await button(ben, 'Continue with phone').click();
  await askForCode(ben, phone);
  await enterCode(ben, phone);
  await ben.getByRole('tab', { name: 'Profile' }).click();
  await ben.getByText('Ana Silva').waitFor();
});

test('a sign-out asks first, then closes every screen of the account', async () => {
  const page = await brovik.openAs(await brovik.createAccount());
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Sign out').click();
  // The screen behind has a 'Sign out' button too, so the one that confirms is looked for inside
  // the dialog.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sign out' }).click();
  await button(page, 'Start').waitFor();
  // Hidden elements count as well, so a screen left standing underneath would show up here.
  expect(await page.getByText('Sam Rivers').count()).toBe(0);
});

test('two people share a browser: neither meets the other’s things, and both find their own again', async () => {
  const [ana, ben] = ['5554440001', '5554440002'];
  const anas = await lifterWith(ana, 'Ana Silva', 'Sled drag');
  const bens = await lifterWith(ben, 'Ben Okafor', 'Stone carry');
  const page = await brovik.open('/');
  // A full load, not a move within the app: what is on the screen afterwards comes from storage or
  // the backend, not from memory.
  const open = (path: string) => page.goto(new URL(path, page.url()).href);
  const enter = async (phone: string) => {
    await openSignIn(page);
    await askForCode(page, phone);
    await enterCode(page, phone);
    await page.getByRole('tab', { name: 'Focus' }).waitFor();
  };
  const leave = async () => {
    await open('/you');
    await button(page, 'Sign out').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Sign out' }).click();
    await button(page, 'Start').waitFor();
  };
  // All stored values in one string, so the tests need not know under which key something is kept.
  const kept = () => page.evaluate(() => Object.values(localStorage).join());

  await enter(ana);
  // A second tab of the same context shares its storage, and has to follow each sign-out and
  // sign-in of the first without being reloaded.
  const otherTab = await page.context().newPage();
  await otherTab.goto(new URL('/you', page.url()).href);
  await otherTab.getByText('Ana Silva').waitFor();
  await open(`/gym/live?repeat=${anas}`);
  await heading(page, 'Sled drag').waitFor();
  // Waits until the workouts are stored. Otherwise their absence after the sign-out would show
  // nothing.
  await expect.poll(kept).toContain('"workouts"');
  await leave();
  // The workout in progress is nowhere else; those that the account holds leave with their user.
  await expect.poll(kept).not.toContain('"workouts"');
  await button(otherTab, 'Start').waitFor();

  await enter(ben);
  await otherTab.getByRole('tab', { name: 'Profile' }).click();
  await otherTab.getByText('Ben Okafor').waitFor();
  await otherTab.close();
  // Opened without repeat, this address shows only a workout already begun, and Ana's must not
  // appear for Ben.
  await open('/gym/live');
  await page.getByText('No workout in progress').waitFor();
  await open(`/gym/live?repeat=${bens}`);
  await heading(page, 'Stone carry').waitFor();
  await leave();

  await enter(ana);
  // Again without repeat: the lift can only come from the workout that Ana left unfinished before
  // Ben's turn.
  await open('/gym/live');
  await heading(page, 'Sled drag').waitFor();
});

test('without a backend the app opens as before, and says what fails', async () => {
  const page = await brovik.open('/');
  // Set after the page has opened, so that the app loads as usual and only its calls for signing
  // in fail.
  await page.route('**/auth/**', (route) => route.abort());
  await openSignIn(page);
  await askForCode(page, '5551112222');
  await page.getByText("Couldn't send a code. Check your connection and try again.").waitFor();
  // The number stays in the field, formatted from the digits typed, so that another try needs no
  // typing.
  await expect.poll(() => page.getByLabel('Phone number').inputValue()).toBe('(555) 111-2222');
});
