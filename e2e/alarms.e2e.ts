/*
 * Takes the alarm screens through a browser and reads the same alarms back over the API, so that
 * both what is shown and what is stored are checked. One backend is started for both tests, and
 * each test makes its own account, so neither sees the other's alarms. Network answers are lost,
 * held back or cut off on purpose, to check that the screens keep what was pressed meanwhile.
 */
import type { AlarmSettings } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, holdAnswers, loseAnswers, startBrovik } from './harness';

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik();
});
afterAll(() => brovik?.close());

test('an alarm is made, changed, switched off in the list and deleted', async () => {
  const session = await brovik.createAccount();
  const alarms = async () =>
    (await brovik.call<{ settings: AlarmSettings }>('GET /alarm', undefined, session.token)).settings.alarms;
  const page = await brovik.openAs(session, '/lock/alarm');
  const button = (name: string | RegExp) => page.getByRole('button', { name });

  await button('Add an alarm').click();
  await page.getByText('6:30 am', { exact: true }).waitFor();
  await page.getByRole('switch', { name: 'Lock Focus' }).click();
  // It arrives, but its answer is lost: the second press saves no second alarm.
  await loseAnswers(page, '**/alarm');
  await button('Save alarm').click();
  await page.getByRole('alertdialog', { name: "Couldn't save the alarm" }).waitFor();
  await page.keyboard.press('Escape');
  await page.unroute('**/alarm');
  // The save is sent before Sunday is pressed, and its answer is held until the editor is closed.
  // Sunday must still be in the row's name below, so a late answer may not undo a later press.
  const save = await holdAnswers(page, '**/alarm');
  await button('Save alarm').click();
  await button('Sunday').click();
  await button('Close').click();
  save();
  await button('6:30 am, Morning lock, Sun, Mon, Tue, Wed, Thu, Fri · then Focus').click();

  await button('Radar').click();
  // The browser's Back asks too.
  await page.evaluate(() => history.back());
  await button('Save alarm').last().click();
  const isOn = page.getByRole('switch', { name: 'Morning lock on' });
  // Arrays are compared with their length here, so a second alarm left by the lost answer would
  // fail this too.
  await expect.poll(alarms).toMatchObject([{ soundName: 'radar' }]);
  // On the phone it was moved by an hour meanwhile.
  await brovik.call('POST /alarm', { ...(await alarms())[0], hour: 7 }, session.token);
  // The switch waits for no answer.
  const answer = await holdAnswers(page, '**/alarm');
  await isOn.click();
  await page.getByRole('switch', { name: 'Morning lock on', checked: false }).waitFor();
  answer();
  // The hour set by the phone must survive the switch: 7 stays, not the 6 this page saved.
  await expect.poll(alarms).toMatchObject([
    {
      hour: 7,
      minute: 30,
      repeatDays: [0, 1, 2, 3, 4, 5],
      modeId: 'default',
      soundName: 'radar',
      enabled: false,
    },
  ]);

  await button(/^7:30 am/).click();
  await button('Delete alarm').click();
  await page.getByRole('alertdialog', { name: 'Delete the 7:30 am alarm?' }).waitFor();
  await button('Delete').last().click();
  await button('Add an alarm').waitFor();
  await expect.poll(alarms).toEqual([]);
});

test('alarms that could not be read are not taken for none', async () => {
  const session = await brovik.createAccount();
  await brovik.call('POST /alarm', { hour: 6, minute: 30 }, session.token);
  const page = await brovik.openAs(session, '/lock/schedules');
  await page.getByRole('button', { name: /^6:30 am/ }).waitFor();
  // The page /lock/alarm and the data request both fit this pattern. The page itself is let
  // through and just its data fails.
  await page.route('**/alarm', (route) =>
    route.request().isNavigationRequest() ? route.continue() : route.abort(),
  );
  await page.goto(new URL('/lock/alarm', page.url()).href);
  await page.getByText("Couldn't load your alarms").waitFor();
  await page.unrouteAll();
  // Nothing is pressed or reloaded here: the page has to try again by itself.
  await page.getByRole('button', { name: /^6:30 am/ }).waitFor();
});
