/*
 * Drives the photo route through a running test backend, with one fixed picture for every request.
 * Each test signs in through eater and relies on a user who has read no photo that day, since the
 * countdowns begin at the full allowance. What a reading returned is sent back as prior, together
 * with a note, to have it corrected. The backend and its clock are shared by the tests, so a test
 * placed after the last one starts a day later.
 */
import { readFileSync } from 'node:fs';
import { FUEL_PHOTOS_PER_DAY, type FuelPhotoReadResponse, FuelPhotoReadResponseSchema } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

const image = readFileSync(`${import.meta.dirname}/../neighbours/pictures/meal-bowl.jpg`, 'base64');
let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

async function eater() {
  const { call } = await backend.signIn();
  return (body: object = {}) => call<FuelPhotoReadResponse>('POST /v2/fuel/photo', { image, ...body });
}
const names = ({ items }: FuelPhotoReadResponse) => items.map(({ name }) => name);

test('the same picture is read the same way, and is corrected in words with its vitamins', async () => {
  const read = await eater();
  const { body: first } = await read();
  expect(FuelPhotoReadResponseSchema.parse(first).left).toBe(FUEL_PHOTOS_PER_DAY - 1);
  expect(names((await read()).body)).toEqual(names(first));

  // Fiber is left out of what is sent back, so the fiber found in the answer below can't be an
  // echo of the request. Taking out the first food moves the second to index 0, which is why the
  // two indexes differ.
  const prior = { name: first.name, items: first.items.map(({ fiberG, ...item }) => item) };
  const gone = first.items[0]?.name ?? '';
  const { body: fixed } = await read({ note: `no ${gone}, two eggs`, prior });
  expect(names(fixed)).toEqual([...names(first).slice(1), 'Egg']);
  expect(fixed.items[0]?.fiberG).toBe(first.items[1]?.fiberG);
  expect(await read({ note: 'hm', prior })).toMatchObject({ status: 422 });
  expect(await read({ note: 'hm', hint: 'hm', prior })).toMatchObject({ status: 422 });
});

test('what the user says of the meal counts for more than the picture', async () => {
  const read = await eater();
  expect(names((await read({ hint: 'Two eggs and a banana' })).body)).toEqual(['Egg', 'Banana']);
  const { body: prior } = await read();
  const { body } = await read({ note: 'only ate one taco', hint: 'only ate one taco', prior });
  expect(names(body)).toEqual(['Beef taco', 'Chips and salsa']);
  expect(body.items[0]?.count).toBe(1);
});

// The longer note repeats words that the first reading has followed already. Three tacos of 102 g
// became six, 612 g; following "twice" again would make it 1224. Only the coke is new.
test.each([
  ['twice the tacos', ', and a coke', ['Beef taco 612', 'Chips and salsa 40', 'Cola 370']],
  ['two pancakes with butter', ' and a coke', ['Pancakes 82', 'Butter 40', 'Cola 370']],
])(
  'a longer note than "%s" leaves what was changed by hand, and is not followed twice',
  async (said, more, meal) => {
    const read = await eater();
    const { body: first } = await read({ hint: said });
    const items = first.items.map((item) => (item.count ? item : { ...item, grams: 40 }));
    const hint = said + more;
    const { body } = await read({ note: hint, hint, prior: { name: first.name, items } });
    expect(body.items.map(({ name, grams }) => `${name} ${grams}`)).toEqual(meal);
  },
);

// The picture's own name mentions chips, so it can't stay once they are gone. "Chips and salsa"
// without the chips leaves salsa.
test('a meal is not named after what the user says is not there', async () => {
  const read = await eater();
  expect((await read()).body.name).toBe('Tacos with chips');
  expect((await read({ hint: 'no chips' })).body.name).toBe('Beef taco and salsa');
});

// The loop uses up the whole allowance, down to 0 left, and the read after it is refused. The
// expected text has the number 20 in it, so a new limit has to be changed here too.
test('the photos of a day are counted, and the next day brings new ones', async () => {
  const read = await eater();
  for (let left = FUEL_PHOTOS_PER_DAY - 1; left >= 0; left--) expect((await read()).body.left).toBe(left);
  expect(await read()).toMatchObject({ status: 429, body: { error: expect.stringContaining('20 photos') } });
  backend.clock.now += 24 * 3_600_000;
  expect((await read()).status).toBe(200);
});
