import { focusBlock, startBrovik } from '../../e2e/harness';
import { liveHundredDays } from '../../e2e/hundred-days';
import { buildFullApp } from '../full-app';
import { median } from '../trace-marks';

// How soon each tab shows its home, on its first opening, to somebody who has used Brovik for a hundred days.

const RUNS = 5;
/** By which words each one is told. The Food tab comes last: it opens a sheet over the others. */
const HOMES = {
  Friends: 'Jonas Weber',
  Gym: 'A full bar is 10 sets',
  Profile: 'Switch account',
  Food: 'Weekly check-in',
};

await buildFullApp();
const clock = { behind: 0 };
const brovik = await startBrovik({ neighbours: true, now: () => Date.now() - clock.behind });
const session = await liveHundredDays(brovik, clock);

const times: Record<string, number[]> = {};
for (let run = 0; run < RUNS; run += 1) {
  const page = await brovik.openAs(session);
  await focusBlock(page).click({ trial: true });
  for (const [tab, text] of Object.entries(HOMES)) {
    const shown = page.evaluate(async (words) => {
      let pressedAt = 0;
      addEventListener('click', () => (pressedAt = performance.now()), { capture: true, once: true });
      while (!pressedAt || !document.body.textContent.includes(words))
        await new Promise(requestAnimationFrame);
      return performance.now() - pressedAt;
    }, text);
    await page.getByRole('tab', { name: tab }).click();
    times[tab] = [...(times[tab] ?? []), await shown];
  }
  await page.context().close();
}
for (const [tab, all] of Object.entries(times)) console.log(`${tab} shows in ${median(all).toFixed(0)} ms`);
await brovik.close();
