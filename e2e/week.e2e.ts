/*
 * Plays two friends in real browser pages against one backend started for the whole file, whose
 * time the tests can move. One test takes a squad from invitation link to leaving; the other
 * checks what an anonymous ping tells its receiver and how the focus board changes with the week.
 * The pages act as the users, while direct calls with a user's token set things up or ask the
 * backend what it really holds. The clock offset is shared by the tests and isn't set back, so a
 * test that depends on the day must set it first.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, pressEnter, startBrovik } from './harness';
import { screenFaults } from './screen-faults';

const MINUTE = 60_000;
/** The backend's clock, in advance of this computer's. */
const clock = { ahead: 0 };
let brovik: Brovik;
beforeAll(async () => {
  // The function reads the offset anew at each call, so moving the clock needs no restart.
  brovik = await startBrovik({ now: () => Date.now() + clock.ahead });
});
// If the start failed there is nothing to close, and the question mark keeps that from raising a
// second error.
afterAll(() => brovik?.close());

/** Lets the backend stand at a time of next Sunday's UTC day. */
function goToSunday(hour: number, minute = 0) {
  // It is 1 to 7 days away: on Wednesday the 10th, 10 + 7 - 3 gives the 14th, and on a Sunday the
  // date moves on a whole week.
  const sunday = new Date();
  sunday.setUTCDate(sunday.getUTCDate() + 7 - sunday.getUTCDay());
  // The offset is replaced, not added to, so whatever was added to it before is gone.
  clock.ahead = sunday.setUTCHours(hour, minute, 0, 0) - Date.now();
}

/** The Friends tab reads its data again each time it is opened. */
async function lookAgain(page: Page) {
  // The detour matters: Friends may be open already, and only opening it reads the data.
  await page.getByRole('tab', { name: 'Focus' }).click();
  await page.getByRole('tab', { name: 'Friends' }).click();
}

test('a link makes strangers friends; a squad is made, joined, renamed and left', async () => {
  const [ana, ben] = await Promise.all([
    brovik.createAccount({ name: 'Ana Silva' }),
    brovik.createAccount({ name: 'Ben Osei' }),
  ]);
  const anas = await brovik.openAs(ana, '/squad/invite');
  // The code is what follows the last colon of that sentence.
  const code = (await anas.getByText(/^Typing it in instead/).textContent())?.split(': ').pop();
  const bens = await brovik.openAs(ben, `/join?ref=${code}`);
  // Ben must see Ana here before she goes on, since her form can only offer him once they are
  // friends.
  await bens.getByRole('button', { name: /^Ana Silva, / }).waitFor();

  await anas.goto(new URL('/squad', anas.url()).href);
  await anas.getByRole('button', { name: 'New squad' }).click();
  await anas.getByLabel('Squad name').fill('Early birds');
  await anas.getByRole('checkbox', { name: 'Ben Osei' }).click();
  await anas.getByRole('button', { name: 'Create' }).click();
  await anas.getByRole('button', { name: /^Early birds, showing/ }).waitFor();

  // Ben's page was loaded before the squad existed.
  await lookAgain(bens);
  await bens.getByText('Ana Silva invited you to Early birds').waitFor();
  await bens.getByRole('button', { name: 'Join' }).click();
  await bens.getByRole('button', { name: /^Early birds, showing/ }).waitFor();

  await anas.getByRole('button', { name: /^Early birds, showing/ }).click();
  await anas.getByLabel('Squad name').fill('Night owls');
  await anas.getByRole('button', { name: 'Save' }).click();
  await anas.getByRole('button', { name: /^Night owls, showing/ }).waitFor();

  await lookAgain(bens);
  // A locator is looked up at each use, so this one serves for the click and later to see the
  // squad gone.
  const bensSquad = bens.getByRole('button', { name: /^Night owls, showing/ });
  await bensSquad.click();
  await bens.getByRole('button', { name: 'Leave squad' }).click();
  await bens.getByText('Leave Night owls?').waitFor();
  // The question may have a button of the same name as the one that opened it. The later one in
  // the page is meant, and a click on two matches would throw.
  await bens.getByRole('button', { name: 'Leave squad' }).last().click();
  await bensSquad.waitFor({ state: 'detached' });
  // Ana's view of the backend decides. Arrays must match in length here, so a member too many
  // would fail.
  await expect
    .poll(() => brovik.call('GET /v2/squad/groups', undefined, ana.token))
    .toMatchObject({ groups: [{ name: 'Night owls', memberIds: [ana.userId] }] });
  await Promise.all([anas.context().close(), bens.context().close()]);
});

test('an anonymous ping gives nobody away, and the board begins anew on Monday', async () => {
  // Set before any record is made, so that all of them fall into the week that is about to end.
  goToSunday(22);
  const ana = await brovik.createAccount({ name: 'Ana Silva' });
  const ben = await brovik.createAccount({ name: 'Ben Osei' });
  await brovik.call('PUT /v2/squad/handle', { handle: 'ben_osei' }, ben.token);
  // The two requests cross, and the steps below count on that making them friends.
  await brovik.call('POST /friends/request', { friendUserId: ben.userId }, ana.token);
  await brovik.call('POST /friends/request', { friendUserId: ana.userId }, ben.token);

  const bens = await brovik.openAs(ben, '/squad');
  await bens.getByRole('button', { name: 'Ping Ana to lock in' }).press('Enter');
  await bens.getByRole('button', { name: /^Send anonymously/ }).waitFor();
  expect(await screenFaults(bens)).toEqual([]);
  // Its button says so for a second only, then it leaves.
  const pinged = bens.waitForResponse((response) => response.url().endsWith('/ping'));
  // The wait for the answer stands before the key press, or a quick answer could be missed.
  await pressEnter(bens.getByRole('button', { name: /^Send anonymously/ }));
  expect((await pinged).status()).toBe(200);
  // The pattern fits the label before and after the ping, so the wait ends only when neither is
  // left.
  await bens.getByRole('button', { name: /^Ping(ed)? Ana/ }).waitFor({ state: 'detached' });
  // The keyboard stays with Ana, and doesn't go on to what asks her for her screen time.
  expect(await bens.evaluate(() => document.activeElement?.ariaLabel)).toMatch(/^Ana Silva, /);

  const anas = await brovik.openAs(ana, '/squad');
  const told = anas.waitForResponse((response) => response.url().includes('/v2/squad/notifications?'));
  await anas.getByRole('button', { name: /^Notifications, \d new/ }).click();
  await anas.getByText(/A friend/).waitFor();
  const { items } = await (await told).json();
  // The whole record is searched, not just the visible text, because any field could name Ben.
  // Without such a record this is undefined and the next check fails.
  const ping = JSON.stringify(items.find(({ kind }: { kind: string }) => kind === 'lock_in_ping'));
  expect(ping).toContain('A friend');
  for (const trace of [ben.userId, 'Ben', 'ben_osei']) expect(ping).not.toContain(trace);

  await brovik.call('POST /lock/toggle', { locked: true }, ana.token);
  // From 22:00 to 22:50, so the whole session still lies on Sunday.
  clock.ahead += 50 * MINUTE;
  await brovik.call('POST /lock/toggle', { locked: false }, ana.token);
  // Loads the page anew each time, so that the row shows what the backend says at its present
  // time.
  const board = async () => {
    await bens.goto(new URL('/squad/board', bens.url()).href);
    await bens.getByRole('button', { name: 'Focus time' }).click();
    return bens.getByRole('button', { name: /Ana Silva/ }).textContent();
  };
  expect(await board()).toMatch(/^1.*50 min$/);
  // Hour 24 rolls over to Monday, 00:05 UTC.
  goToSunday(24, 5);
  expect(await board()).toMatch(/0 min$/);
  await bens.getByText('Mon – Sun · resets in 7 days').waitFor();
});
