/*
 * Plays the Friends feed from both sides: one account acts, through the API or in its own browser
 * page, and another account's page must show the result. The tests share one backend and browser
 * but make new accounts, so a feed in one test holds no posts by people from another. Setup goes
 * through `brovik.call`, which throws on an error status, while `openAs` gives a signed-in page
 * with a context of its own. An open feed doesn't follow a change made elsewhere, so the tests go
 * through `lookAgain` or a reload before they look for it.
 */
import { type AuthSession, type GroupResult, localDay, type SaveTaskResult } from '@brovik/shared';
import type { Locator, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { PHOTO } from './filled-account/person';
import { type Brovik, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  // No test here creates Maya Okafor, whom the newcomer looks up, so that test relies on people
  // the backend itself supplies.
  brovik = await startBrovik({ neighbours: true });
});
// If the start failed, `brovik` is still undefined, and the `?.` keeps a second error from
// covering the first.
afterAll(() => brovik?.close());

/**
 * A plain string matches part of a name, so 'Friends' also finds the tab while it reads "Friends,
 * 2 new".
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
/** A feed is read again each time its tab is opened. */
async function lookAgain(page: Page) {
  // Friends is the tab already open, so without the step to Focus the second click would not be an
  // opening.
  await tab(page, 'Focus').click();
  await tab(page, 'Friends').click();
}
/**
 * The text may stand anywhere in the post, its author's name included. Waiting or clicking needs
 * exactly one match, so titles must differ within a feed; `count()` takes several.
 */
const post = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text });

async function friends(): Promise<[AuthSession, AuthSession]> {
  const ana = await brovik.createAccount({ name: 'Ana Silva' });
  const ben = await brovik.createAccount({ name: 'Ben Osei' });
  // Nobody accepts anything here: the tests count on two requests that cross to make a friendship.
  await brovik.call('POST /friends/request', { friendUserId: ben.userId }, ana.token);
  await brovik.call('POST /friends/request', { friendUserId: ana.userId }, ben.token);
  return [ana, ben];
}

test('what one does on each tab shows to a friend, as far as it is shared', async () => {
  const [ana, ben] = await friends();
  const does = (request: string, body: object) => brovik.call(request, body, ana.token);
  await does('POST /lock/toggle', { locked: true, anytime: true, title: 'Taxes' });
  await does('POST /v2/gym/workouts', {
    date: localDay(),
    title: 'Push',
    exercises: [{ name: 'Bench Press', sets: [{ weightLb: 135, reps: 5 }] }],
  });
  const meal = { date: localDay(), name: 'Lentil soup', kcal: 420, proteinG: 20, carbsG: 60, fatG: 9 };
  await does('POST /v2/fuel/meals', { ...meal, source: 'custom', share: true });

  const anas = await brovik.openAs(ana, '/squad');
  await anas.getByRole('button', { name: 'Post an update' }).click();
  await expect.poll(() => anas.title()).toBe('Share a task · Brovik');
  await anas.getByLabel('What are you working on?').fill('Sort the receipts');
  // Without `exact`, 'Post' would also match 'Post an update'.
  await anas.getByRole('button', { name: 'Post', exact: true }).click();
  await post(anas, 'Sort the receipts').waitFor();

  const bens = await brovik.openAs(ben, '/squad');
  // The workout was sent with the title 'Push', but its post is expected to say 'Push day'.
  for (const shared of ['Taxes', 'Push day', 'Lentil soup', 'Sort the receipts']) {
    await post(bens, shared).waitFor();
  }
  // A focus ring reaches 4 points out, and hides nothing in the column before.
  for (const name of ['Sort by workouts, last 7 days', 'Request: ask Ana Silva to turn on screen time']) {
    // Measured inside the page, from the right edge of the element before to the left edge of the
    // button. An element ending at 100 and a button starting at 106 give 6, which passes; a start
    // at 104 gives 4, which fails. With nothing before it, the button is measured from the
    // window's left edge.
    const gap = await bens.getByRole('button', { name }).evaluate((button) => {
      const before = button.previousElementSibling?.getBoundingClientRect();
      return button.getBoundingClientRect().left - (before?.right ?? 0);
    });
    expect(gap, name).toBeGreaterThan(4);
  }
  // The posts are out by now, so this checks that stricter privacy also takes back what a friend
  // could already see.
  await does('PATCH /v2/you/privacy', { meals: 'me', lockIns: 'me' });
  await lookAgain(bens);
  // This wait shows that the feed has been read again. The two counts after it don't wait, and
  // before it they could still see the old feed.
  await post(bens, 'Lentil soup').waitFor({ state: 'detached' });
  expect(await post(bens, 'Taxes').count()).toBe(0);
  expect(await post(bens, 'Sort the receipts').count()).toBe(1);
  await Promise.all([anas.context().close(), bens.context().close()]);
});

test('the photo of a finished task takes the place of the one before', async () => {
  const [ana, ben] = await friends();
  // The same photo is sent at the start and at the end, so the test asks for a new `src` even
  // where the picture itself is equal.
  const begun = { title: 'Paint the fence', photo: PHOTO };
  const task = await brovik.call<SaveTaskResult>('POST /v2/squad/tasks', begun, ana.token);
  const bens = await brovik.openAs(ben, '/squad');
  const photo = post(bens, 'Paint the fence').getByRole('button', { name: 'Photo' }).locator('img');
  const before = await photo.getAttribute('src');

  const done = { status: 'done', photo: PHOTO };
  await brovik.call(`PATCH /v2/squad/tasks/${task.post.id}`, done, ana.token);
  await lookAgain(bens);
  // The locator looks the image up anew at each try, so it also finds the one drawn after the feed
  // was read again.
  await expect.poll(() => photo.getAttribute('src')).not.toBe(before);
  await bens.context().close();
});

test('a comment is answered, bumped and deleted; a reported post and a blocked person are gone', async () => {
  const [ana, ben] = await friends();
  for (const title of ['Learn to juggle', 'Read a map']) {
    await brovik.call('POST /v2/squad/tasks', { title }, ana.token);
  }
  // So low a window that the thread begins behind the box.
  const bens = await brovik.openAs(ben, '/squad', { viewport: { width: 440, height: 380 } });
  await post(bens, 'Learn to juggle').getByRole('button', { name: 'Add a comment' }).press('Enter');
  // Matches only while the field has the focus. Each later use of `comment` therefore checks that
  // too, also after Enter has sent the text.
  const comment = bens.getByPlaceholder('Add a comment…').and(bens.locator(':focus'));
  expect(await comment.evaluate((field) => getComputedStyle(field).outlineWidth)).toBe('2px');
  await comment.fill('With how many balls?');
  await bens.keyboard.press('Enter');
  // The distance from the top of the window, or 0 for a part that isn't drawn.
  const topOf = async (part: Locator) => (await part.boundingBox())?.y ?? 0;
  const answer = bens.getByRole('button', { name: 'Reply to Ben Osei' });
  // The button under the new comment must end up above the box, not behind it. With the box at 330
  // and the button at 300 the difference is 30, which passes; a button at 335 gives -5, and the
  // poll tries on while the thread scrolls.
  await expect.poll(async () => (await topOf(comment)) - (await topOf(answer))).toBeGreaterThan(20);
  await bens.setViewportSize({ width: 440, height: 860 });

  // The bell leads to it.
  const anas = await brovik.openAs(ana, '/squad');
  await anas.getByRole('button', { name: /^Notifications, \d new/ }).click();
  await anas.getByRole('button', { name: /Ben Osei commented on your task/ }).click();
  // Only the start of the name is matched, as the number of bumps may follow it: Ben's page later
  // waits for "Bump Ben's comment, 1".
  await anas.getByRole('button', { name: /^Bump Ben's comment/ }).click();
  await anas.getByRole('button', { name: 'Reply to Ben Osei' }).click();
  await anas.getByPlaceholder('Reply to Ben…').fill('Three. Well, two.');
  await anas.keyboard.press('Enter');
  await anas.getByRole('button', { name: 'Reply to Ana Silva' }).waitFor();

  // Nothing opens the thread again after this, so it must still be showing when Ben comes back to
  // the tab, with Ana's answer read in.
  await lookAgain(bens);
  await bens.getByText('Three. Well, two.').waitFor();
  await bens.getByRole('button', { name: "Bump Ben's comment, 1" }).waitFor();
  await bens.getByRole('button', { name: "More about Ben Osei's comment" }).click();
  await bens.getByRole('button', { name: 'Delete comment' }).click();
  // Its answer goes with it.
  await bens.getByText('No comments yet. Say something.').waitFor();

  // From the open thread, the tab is expected to lead back to the feed.
  await tab(bens, 'Friends').click();
  await post(bens, 'Read a map').getByRole('button', { name: 'More' }).click();
  await bens.getByRole('button', { name: 'Report this post' }).click();
  await bens.getByRole('button', { name: 'Spam' }).click();
  await post(bens, 'Read a map').waitFor({ state: 'detached' });
  // A fresh load shows that the backend keeps the report, and that the post wasn't just taken off
  // this page.
  await bens.reload();
  // The other post has to be there first, or a count of 0 could come from a feed that is still
  // loading.
  await post(bens, 'Learn to juggle').waitFor();
  expect(await post(bens, 'Read a map').count()).toBe(0);
  await bens.getByRole('tab', { name: /^Friends, \d new/ }).waitFor();

  await post(bens, 'Learn to juggle').getByRole('button', { name: 'More' }).click();
  await bens.getByRole('button', { name: 'Block Ana' }).click();
  // `exact` tells the confirming button from 'Block Ana'.
  await bens.getByRole('button', { name: 'Block', exact: true }).click();
  await bens.getByText('Bring a friend').waitFor();
  // Her news went with her.
  await bens.getByRole('tab', { name: 'Friends', exact: true }).waitFor();
  // Blocking works both ways: Ana's feed, loaded afresh, must be as empty as Ben's.
  await anas.goto(new URL('/squad', anas.url()).href);
  await anas.getByText('Bring a friend').waitFor();
  await Promise.all([anas.context().close(), bens.context().close()]);
});

test('a newcomer finds somebody and has a full feed', async () => {
  const narrow = { viewport: { width: 320, height: 640 } };
  const page = await brovik.openAs(await brovik.createAccount(), '/squad', narrow);
  await page.getByRole('button', { name: 'Add friends' }).last().click();

  // A dialog holds its field, also on a narrow screen.
  await page.getByRole('button', { name: 'Type it in' }).click();
  const rightEdge = async (part: Locator) => {
    const { x = 0, width = 0 } = (await part.boundingBox()) ?? {};
    return x + width;
  };
  const add = page.getByRole('dialog').getByRole('button', { name: 'Add', exact: true });
  const field = page.getByRole('textbox', { name: 'Invite code' });
  // The field may not stick out past the button. Ending at 290.4 against 290 gives 0.4, a rounding
  // difference that passes; ending at 300 gives 10 and fails.
  await expect.poll(async () => (await rightEdge(field)) - (await rightEdge(add))).toBeLessThan(1);
  await page.keyboard.press('Escape');

  await page.getByLabel('Search by handle').fill('@maya');
  await page.getByRole('button', { name: 'Add Maya Okafor' }).click();
  await page.getByRole('button', { name: /Maya Okafor/ }).waitFor();
  await page.goBack();
  // At least five posts, from one friend added a moment ago.
  await expect.poll(() => post(page, 'Maya Okafor').count()).toBeGreaterThan(4);

  // Its photos open full screen.
  const photo = post(page, 'Maya Okafor').getByRole('button', { name: 'Post-lift photo 1 of 2' });
  await photo.click();
  await page.getByText('1 of 2', { exact: true }).waitFor();
  await page.keyboard.press('ArrowRight');
  await page.getByText('2 of 2', { exact: true }).waitFor();
  // Tab must not carry the focus to the feed behind: it has to land on a button of the viewer.
  await page.keyboard.press('Tab');
  await page
    .getByRole('button', { name: /2 of 2/ })
    .and(page.locator(':focus'))
    .waitFor();
  await page.keyboard.press('Escape');
  await photo.waitFor();
});

test('a sheet has the focus itself each time it opens, and Tab goes round in it, also from a field', async () => {
  const [ana, ben] = await friends();
  const does = <Answer>(request: string, body: object) => brovik.call<Answer>(request, body, ana.token);
  const { group } = await does<GroupResult>('POST /v2/squad/groups', { name: 'Runners' });
  await does(`POST /v2/squad/groups/${group.id}/invite`, { userId: ben.userId });
  const page = await brovik.openAs(ana, '/squad');
  await page.getByRole('button', { name: 'Show Runners' }).click();
  // An element with a `role` attribute gives that role, such as 'dialog' or 'button'; one without
  // gives its tag in capitals, hence 'INPUT'.
  const focused = () => page.evaluate(() => document.activeElement?.role ?? document.activeElement?.tagName);
  const sheet = page.getByRole('dialog');
  const open = async () => {
    await page.getByRole('button', { name: /^Invite people/ }).press('Enter');
    await sheet.getByRole('textbox').waitFor();
    // The field is there by now, yet the focus must be on the sheet and not in the field.
    await expect.poll(focused).toBe('dialog');
  };
  await open();
  await page.keyboard.press('Escape');
  // The first sheet has to be gone, or the second `open` could be satisfied by it.
  await sheet.waitFor({ state: 'detached' });
  await open();
  const way = [];
  for (const keys of ['Tab', 'Tab', 'Tab', 'Shift+Tab']) {
    await page.keyboard.press(keys);
    way.push(await focused());
  }
  // Taken as a ring of button and field, the third Tab passes the end and comes to the button
  // again, and Shift+Tab goes back over the same edge into the field.
  expect(way).toEqual(['button', 'INPUT', 'button', 'INPUT']);
  await page.context().close();
});
