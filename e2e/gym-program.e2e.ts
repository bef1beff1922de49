/*
 * Follows one account over two devices: a program picked and lifted on the phone must show on the
 * laptop, and a split made on the laptop must show on the phone. The two pages have separate
 * browser contexts, so what passes between them goes through the backend. The order matters, as
 * later steps build on the workout and the split saved before.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, startBrovik } from './harness';

let brovik: Brovik;

beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('a new lifter picks a program, lifts, and goes on with it on another device', async () => {
  const session = await brovik.createAccount();
  const phone = await brovik.openAs(session, '/gym');
  await button(phone, /Pick a program/).click();
  await button(phone, /^Push \/ Pull \/ Legs/).click();
  await button(phone, 'Use Push / Pull / Legs').click();
  await phone.getByText('Current · week 1 of 8').waitFor();
  await phone.goBack();
  await button(phone, 'Start Push').click();
  await phone.getByRole('textbox', { name: 'Weight in pounds' }).first().fill('135');
  await phone.getByRole('checkbox', { name: 'Set 1 done' }).click();
  await button(phone, 'Finish').click();
  // The summary marks the workout as finished; the laptop opens only after it.
  await phone.waitForURL(/\/gym\/summary/);

  const laptop = await brovik.openAs(session, '/gym');
  await laptop.getByText(/^Done today · Push \/ Pull \/ Legs, week 1/).waitFor();
  await laptop.goto(new URL('/gym/preview?templateId=ppl_push', laptop.url()).href);
  // The phone lifted 135, and the next Push is to suggest 140, five pounds more.
  await button(laptop, /^Bench press 4 × 8 @ 140/).waitFor();

  // A split of one's own is saved while the screen below it reads everything again.
  await laptop.goto(new URL('/gym/programs', laptop.url()).href);
  await button(laptop, /^My custom split/).click();
  await laptop.getByRole('textbox', { name: 'Day name' }).fill('Chest day');
  await button(laptop, 'Add exercise').click();
  await button(laptop, /^Bench press/).click();
  await button(laptop, /^Dips/).click();
  await button(laptop, 'Add (2)').click();
  await button(laptop, /^Dips 3 × 10/).waitFor();
  // Not used yet, it waits as it was left.
  await button(laptop, 'Back').click();
  await button(laptop, /^My custom split/).click();
  await button(laptop, /^Dips 3 × 10/).waitFor();
  // Listening starts before the click, since an answer that came sooner would be missed. It is
  // awaited further down, after the split already shows as active.
  const saved = laptop.waitForResponse('**/v2/gym/program');
  await button(laptop, 'Use this split').click();
  await button(laptop, /^My custom split Active/).waitFor();
  await saved;

  // In use, it asks before a change is lost.
  await button(laptop, /^My custom split/).click();
  await laptop.getByRole('textbox', { name: 'Day name' }).fill('Push day');
  await button(laptop, 'Back').click();
  await button(laptop, "Don't save").click();
  await button(laptop, /^My custom split Active/).waitFor();

  await phone.getByRole('tab', { name: 'Gym' }).click();
  // 'Chest day' and not 'Push day': the change that was given up on the laptop must not have been
  // saved.
  await button(phone, 'Start Chest day').waitFor();
  expect(await phone.getByText('2 exercises · 3 muscles').count()).toBe(1);
});
