/*
 * Drives the meal, recipe, feed, diary and check-in routes through a running test backend, as
 * signed-in users would. One backend serves the whole run, so each test signs in people of its own
 * and starts the shared clock again at noon of the same day. From there a test moves the clock by
 * hand wherever the order of entries or the age of a check-in matters. Most expectations read the
 * effect back through another route than the one that caused it: a meal is logged, then looked up
 * in the day, the recent foods, the usual meals or a friend's feed.
 */
import {
  addDaysIso,
  type FeedPost,
  type FuelCheckinResponse,
  FuelCheckinResponseSchema,
  type FuelDiaryResponse,
  FuelDiaryResponseSchema,
  type FuelMealLog,
  FuelPastResponseSchema,
  type FuelRecent,
  FuelRecentSchema,
  type FuelUsualResponse,
  FuelUsualResponseSchema,
  fuelPostItems,
  type MealPrep,
  type NutritionDay,
} from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
const today = '2026-06-15';
const at = (day: string, time = '12:00') => Date.parse(`${day}T${time}:00.000Z`);

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

async function person() {
  // The clock belongs to the shared backend, and tests leave it where they moved it, so it is set
  // again here. Calling this in the middle of a test also puts the time back to noon.
  backend.clock.now = at(today);
  const user = await backend.signIn();
  // The meal is spread last, so a test can replace the date and the source given here.
  const log = async (meal: object) =>
    (
      await user.call<{ meal: FuelMealLog }>('POST /v2/fuel/meals', {
        date: today,
        source: 'custom',
        ...meal,
      })
    ).body.meal;
  const day = async (date = today) => (await user.call<NutritionDay>(`GET /nutrition/day/${date}`)).body;
  // Parsing each entry makes every look at the recent foods a check of their shape too: one that
  // breaks the schema throws.
  const recents = async () =>
    (await user.call<{ recents: FuelRecent[] }>('GET /v2/fuel/recents')).body.recents.map((recent) =>
      FuelRecentSchema.parse(recent),
    );
  return { ...user, log, day, recents };
}

/**
 * Each asks the other, and the two crossing requests make them friends without a call to accept.
 * The feed is read as Ben, so what Ana logs is seen from outside.
 */
async function friends() {
  const [ana, ben] = [await person(), await person()];
  await ana.call('POST /friends/request', { friendUserId: ben.userId });
  await ben.call('POST /friends/request', { friendUserId: ana.userId });
  const seen = async () =>
    (await ben.call<{ items: { post: FeedPost }[] }>('GET /v2/squad/feed')).body.items.map(
      ({ post }) => post,
    );
  return { ana, ben, seen };
}

test('a meal counts by its own totals, can be changed, and goes without a trace', async () => {
  const { call, log, day, recents } = await person();
  const egg = { name: 'Egg', kcal: 72.4, proteinG: 6, carbsG: 0.4, fatG: 5, grams: 50 };
  // The two eggs add up to 144.8 kcal but the meal says 150.3, so the day's total shows which of
  // the two counts.
  const meal = await log({ ...egg, name: 'Eggs', kcal: 150.3, slot: 'lunch', items: [egg, egg] });
  expect((await day()).totals.kcal).toBe(150.3);
  const path = `/v2/fuel/meals/${meal.id}`;
  await call(`PATCH ${path}`, { name: 'Two eggs', slot: 'snack' });
  expect((await day()).meals).toMatchObject([
    { name: 'Two eggs', slot: 'snack', kcal: 150.3, items: [egg, egg] },
  ]);
  // An empty list takes the foods off the meal, while leaving them out, as in the change of name
  // above, keeps them. Carbs stay at the meal's own 0.4 g, not the 0.8 g of two eggs.
  await call(`PATCH ${path}`, { kcal: 160, items: [] });
  expect((await call(`GET ${path}`)).body).toMatchObject({ meal: { kcal: 160, carbsG: 0.4 } });
  expect((await day()).meals[0]?.items).toBeUndefined();
  await call(`DELETE /nutrition/meals/${meal.id}`);
  expect([(await day()).totals.kcal, await recents()]).toEqual([0, []]);
  expect([(await call(`GET ${path}`)).status, (await call(`PATCH ${path}`, {})).status]).toEqual([404, 404]);
  expect((await (await person()).call(`GET ${path}`)).status).toBe(404);
});

test('a food logged again stays one recent food, with its vitamins', async () => {
  const { log, recents } = await person();
  const banana = { name: 'Banana', kcal: 105, foodKey: 'usda:banana', grams: 118 };
  await log({ ...banana, source: 'usda' });
  // A minute between the logs gives each its own time, which settles the order of the recent
  // foods: last used first.
  backend.clock.now += 60_000;
  await log({ name: 'Tea', kcal: 2 });
  backend.clock.now += 60_000;
  const { items } = await log({ ...banana, source: 'recent' });
  // The request named no potassium. It is filled in for the weight: 422.44 mg in 118 g is 358 mg
  // per 100 g.
  expect(items).toMatchObject([{ grams: 118, kcal: 105, potassiumMg: 422.44 }]);
  // Copied from a past day, it comes by its name.
  await log({ name: 'Banana', kcal: 105, items, source: 'recent' });
  // Three logs make one entry: two by the food key and one by the name alone. It keeps 'usda' as
  // its source, though the later logs came in as 'recent'.
  expect(await recents()).toMatchObject([
    { key: 'usda:banana', grams: 118, source: 'usda', count: 3, vitaminCMg: 10.27 },
    { key: 'name:tea', count: 1 },
  ]);
});

test('a food without a weight is offered again by the serving, whatever was eaten of it since', async () => {
  const { log, recents } = await person();
  const again = { name: 'Chili', foodKey: 'plan:chili', source: 'recent' };
  await log({ ...again, kcal: 600, source: 'plan' });
  // Half and double the serving of 600 kcal. Both name the food with its own amount, so they count
  // as portions and the offered serving stays 600.
  for (const kcal of [300, 1200]) {
    backend.clock.now += 60_000;
    await log({ ...again, kcal, items: [{ name: 'Chili', kcal, proteinG: 0, carbsG: 0, fatG: 0 }] });
    expect(await recents()).toMatchObject([{ key: 'plan:chili', kcal: 600 }]);
  }
  backend.clock.now += 60_000;
  // Logged from the plan without a list of foods, 650 is a new serving rather than a portion, and
  // it replaces the 600. The count takes in the portions too: 1 + 2 + 1 = 4.
  await log({ ...again, kcal: 650, source: 'plan' });
  expect(await recents()).toMatchObject([
    { kcal: 650, count: 4, usedAt: new Date(backend.clock.now).toISOString() },
  ]);
});

test('a food without a weight is offered again as it was corrected, whatever portion the day holds', async () => {
  const { call, log, recents } = await person();
  // A portion is written as a single food that carries the name and all the calories of the meal.
  // Calories without such a list are taken as the serving itself, and the steps below turn on that
  // difference.
  const eaten = (kcal: number) => ({
    kcal,
    items: [{ name: 'Pesto pasta', kcal, proteinG: 0, carbsG: 0, fatG: 0 }],
  });
  // Gives back what the first recent food is offered with after the change, not what the meal now
  // holds.
  const change = async ({ id }: FuelMealLog, body: object) => {
    await call(`PATCH /v2/fuel/meals/${id}`, body);
    return (await recents())[0]?.kcal;
  };
  const typed = await log({ name: 'Pesto pasta', kcal: 620 });
  expect(await change(typed, eaten(310))).toBe(620);
  expect(await change(typed, { ...eaten(465), slot: 'lunch' })).toBe(620);
  backend.clock.now += 60_000;
  const pasta = { name: 'Pesto pasta', foodKey: (await recents())[0]?.key };
  expect((await log({ ...pasta, kcal: 620 })).items).toBeUndefined();
  backend.clock.now += 60_000;
  // Two servings of 620. Bringing the meal down to one, in the next step, must leave the offer at
  // 620 as well.
  const again = await log({ ...pasta, source: 'recent', ...eaten(1240) });
  expect(await change(again, eaten(620))).toBe(620);
  // Emptying the list along with the new calories makes this a correction, so the serving becomes
  // 580. The 290 after it is half of that and changes nothing.
  expect(await change(again, { kcal: 580, items: [] })).toBe(580);
  expect(await change(again, eaten(290))).toBe(580);
  // The meal still holds 290 here, so a change of slot alone must not turn that portion into the
  // serving.
  expect(await change(again, { slot: 'snack' })).toBe(580);
});

test('a dish halved once stays usual by the serving, and one halved again by the half', async () => {
  const { call, log } = await person();
  const half = { kcal: 390, items: [{ name: 'Meatloaf', kcal: 390, proteinG: 0, carbsG: 0, fatG: 0 }] };
  const dinner = (date: string) => log({ name: 'Meatloaf', kcal: 780, slot: 'dinner', date });
  await dinner('2026-06-11');
  // After the first round there is one whole dinner and one half, and 780 is still offered. After
  // the second, two of three dinners are halves, and 390 takes over.
  for (const [date, kcal] of [
    ['2026-06-12', 780],
    ['2026-06-13', 390],
  ] as const) {
    await call(`PATCH /v2/fuel/meals/${(await dinner(date)).id}`, half);
    const usual = await call<FuelUsualResponse>(`GET /v2/fuel/usual?slot=dinner&hour=19&date=${today}`);
    expect(usual.body.meals).toMatchObject([{ name: 'Meatloaf', kcal }]);
  }
});

test('a recent meal of several foods brings them along when it is logged again as it was', async () => {
  const { log, recents } = await person();
  const food = { kcal: 100, proteinG: 1, carbsG: 1, fatG: 1, ironMg: 2 };
  await log({ name: 'Bowl', kcal: 200, items: ['Rice', 'Beans'].map((name) => ({ ...food, name })) });
  const [recent] = await recents();
  backend.clock.now += 60_000;
  const again = { name: 'Bowl', source: 'recent', foodKey: recent?.key };
  // The calories are the same 200 as before, so both foods come back, down to their iron.
  expect((await log({ ...again, kcal: 200 })).items).toMatchObject([
    { name: 'Rice' },
    { name: 'Beans', ironMg: 2 },
  ]);
  // At 250 kcal the two foods of 100 each no longer add up to the meal, so it is logged without
  // them.
  expect((await log({ ...again, kcal: 250 })).items).toBeUndefined();
});

test('a serving of an own recipe is taken from it, and undo gives back only by its own call', async () => {
  const { call, log, recents } = await person();
  const chili = { name: 'Chili', kcal: 600, proteinG: 40, carbsG: 50, fatG: 20, servingsTotal: 1 };
  const { prep } = (await call<{ prep: MealPrep }>('POST /nutrition/prep', chili)).body;
  const left = async () =>
    (await call<{ preps: MealPrep[] }>('GET /nutrition/prep')).body.preps[0]?.servingsLeft;
  // An undefined source overrides the helper's 'custom', so the route has to name it itself and
  // answers 'prep'. Name and calories come from the recipe.
  const meal = await log({ prepId: prep.id, source: undefined });
  expect(meal).toMatchObject({ name: 'Chili', kcal: 600, source: 'prep' });
  expect(await left()).toBe(0);
  // No serving is left by now, yet the meal is still logged and counted.
  await log({ prepId: prep.id });
  expect(await recents()).toMatchObject([{ prepId: prep.id, count: 2 }]);
  await call(`DELETE /nutrition/meals/${meal.id}`);
  expect(await left()).toBe(0);
  expect((await call('POST /v2/fuel/meals', { date: today, prepId: 'gone' })).status).toBe(404);

  const usual = async () => {
    // Asked for the day after, so that the lunch logged today already belongs to the past.
    const query = `slot=lunch&hour=12&date=${addDaysIso(today, 1)}`;
    return (await call<FuelUsualResponse>(`GET /v2/fuel/usual?${query}`)).body.meals[0];
  };
  await log({ prepId: prep.id, slot: 'lunch' });
  expect(await usual()).toMatchObject({ name: 'Chili', prepId: prep.id });
  await call(`PATCH /v2/fuel/recipes/${prep.id}`, { name: 'Beef chili', kcal: 700 });
  const asItIsNow = { name: 'Beef chili', kcal: 700, prepId: prep.id };
  // Both lists follow the recipe as it stands now, though the meals were logged as Chili with 600
  // kcal.
  expect([await usual(), ...(await recents())]).toMatchObject([asItIsNow, asItIsNow]);
  await call(`DELETE /nutrition/prep/${prep.id}`);
  expect(await usual()).not.toHaveProperty('prepId');
});

test('friends see a shared meal as it is now, and never a private one or one read from a photo', async () => {
  const { ana, ben, seen } = await friends();
  // Thirteen foods are one more than the post carries, hence the single further item expected
  // below.
  const items = Array.from({ length: 13 }, () => ({
    name: 'Scrambled eggs',
    kcal: 90,
    proteinG: 6,
    carbsG: 1,
    fatG: 7,
    imageUrl: 'https://elsewhere.example/who-looks.png',
  }));
  const meal = await ana.log({ name: 'Brunch', kcal: 500, slot: 'lunch', items, share: true });
  // Asks to be shared, but was read from a photo and brings no picture along, so no post of it may
  // turn up. The next one never asks.
  await ana.log({ name: 'Read', kcal: 500, source: 'photo', share: true });
  await ana.log({ name: 'Quiet', kcal: 500 });
  await ana.call(`PATCH /v2/fuel/meals/${meal.id}`, { name: 'Late brunch' });
  const [post, ...others] = await seen();
  expect(others).toEqual([]);
  expect(post).toMatchObject({
    id: meal.postId,
    kind: 'meal',
    summary: {
      title: 'Late brunch',
      slot: 'lunch',
      kcal: 500,
      photo: false,
      moreItems: 1,
      mealId: meal.id,
      date: meal.date,
    },
  });
  // An exact comparison, so an image address or a macro that slipped through to friends would fail
  // it.
  expect(fuelPostItems(post?.summary ?? {})[0]).toEqual({
    name: 'Scrambled eggs',
    kcal: 90,
    kind: 'scrambled_eggs',
  });
  await ana.call(`DELETE /nutrition/meals/${meal.id}`);
  expect(await seen()).toEqual([]);

  const photo = Buffer.from('ffd8ffc0000b08001e002801011100', 'hex').toString('base64');
  // Unlike the meal read from a photo above, this one sends the picture itself. It gets a post
  // without asking to be shared, and the picture is served under that post's id.
  const shot = await ana.log({ name: 'Plate', kcal: 500, source: 'photo', photo });
  const picture = { method: 'GET' as const, url: `/v2/media/meals/${ana.userId}/${shot.postId}` };
  const look = async (token: string) =>
    (await backend.app.inject({ ...picture, headers: { authorization: `Bearer ${token}` } })).statusCode;
  // The same address answers a friend with the picture and a stranger with 404, as if there were
  // none.
  expect([await look(ben.token), await look((await person()).token)]).toEqual([200, 404]);

  await ana.call('PATCH /v2/you/privacy', { meals: 'me' });
  await ana.log({ name: 'Secret', kcal: 500, share: true });
  // Opened to friends again before the feed is read: the meal logged in between stays hidden, so
  // what counts is the setting at the time of logging.
  await ana.call('PATCH /v2/you/privacy', { meals: 'friends' });
  expect((await seen()).map(({ summary }) => summary.title)).toEqual(['Plate']);
});

test('friends see of a typed meal what was said', async () => {
  const { ana, seen } = await friends();
  await ana.log({ name: 'Steak', kcal: 950, proteinG: 62, carbsG: 0, source: 'custom', share: true });
  const again = { kcal: 950, proteinG: 62, carbsG: 0, fatG: 0 };
  // The same steak with its macros spelled out, also as a food of its own. Carbs of 0 g have to
  // stay out of the post on this path too.
  await ana.log({ name: 'Steak', ...again, items: [{ name: 'Steak', ...again }], share: true });
  const posts = await seen();
  expect(posts).toHaveLength(2);
  for (const { summary } of posts) {
    expect(summary).toMatchObject({ kcal: 950, proteinG: 62 });
    expect(summary).not.toHaveProperty('carbsG');
  }
});

test('the usual meals of a slot come with their time, and the past and the month by their days', async () => {
  const { call, log } = await person();
  const oats = { name: 'Oats', kcal: 400, proteinG: 5.1, slot: 'breakfast' };
  // Breakfast at 480, 510 and 540 minutes after midnight, which puts the usual time at 510, half
  // past eight.
  for (const [day, time] of [
    ['2026-05-31', '08:00'],
    ['2026-06-10', '08:30'],
    ['2026-06-14', '09:00'],
  ] as const) {
    backend.clock.now = at(day, time);
    await log({ ...oats, date: day });
  }
  await log({ name: 'Toast', kcal: 200, proteinG: 0.1, slot: 'breakfast', date: '2026-06-14' });
  await log({ name: 'Soup', kcal: 300, proteinG: 0.3, slot: 'lunch', date: '2026-06-14' });
  await call('PUT /nutrition/weight', { date: '2026-06-12', weightLb: 180 });
  backend.clock.now = at(today);
  await log(oats);
  // Far away from home, breakfast was still at half past eight.
  await call('PATCH /lock/settings', { tzOffsetMinutes: 360 });

  // Today's oats, logged at noon, are not among the three times and don't pull the hour. The
  // second offer joins all of yesterday's breakfast: 400 + 200 = 600 kcal.
  const usual = await call<FuelUsualResponse>(`GET /v2/fuel/usual?slot=breakfast&hour=8&date=${today}`);
  expect(FuelUsualResponseSchema.parse(usual.body).meals).toMatchObject([
    { kind: 'repeat', name: 'Oats', timesLogged: 3, usualMinute: 510, usualHour: 8, yesterday: true },
    { kind: 'yesterday', name: 'Oats and Toast', kcal: 600, items: [{ name: 'Oats' }, { name: 'Toast' }] },
  ]);
  const past = FuelPastResponseSchema.parse((await call(`GET /v2/fuel/past?days=14&today=${today}`)).body);
  // Fourteen days back from 15 June end at 1 June, so the oats of 31 May fall out, and today's are
  // no past meal either. Meals of one day come in reverse order of logging.
  expect(past.meals.map(({ name, date }) => `${date.slice(8)} ${name}`)).toEqual([
    '14 Soup',
    '14 Toast',
    '14 Oats',
    '10 Oats',
  ]);
  const diary = async (month: string, until = today) =>
    FuelDiaryResponseSchema.parse(
      (await call<FuelDiaryResponse>(`GET /v2/fuel/diary?month=${month}&until=${until}`)).body,
    ).days;
  // A day with only a weigh-in is listed with no meals. On the 14th protein adds up to 5.5 g and
  // shows as 6, where rounding each meal first would have given 5.
  expect(await diary('2026-06', '2026-06-14')).toMatchObject([
    { date: '2026-06-10', meals: 1 },
    { date: '2026-06-12', meals: 0, kcal: 0, weightLb: 180 },
    { date: '2026-06-14', meals: 3, kcal: 900, proteinG: 6 },
  ]);
  expect(await diary('2026-05')).toMatchObject([{ date: '2026-05-31' }]);
  expect(await diary('2026-07')).toEqual([]);
});

test('two weeks of entries bring a check-in a week, and its answer moves the targets and back', async () => {
  const { call, log, day } = await person();
  const checkin = async () =>
    FuelCheckinResponseSchema.parse((await call<FuelCheckinResponse>('GET /v2/fuel/checkin')).body);
  await call('PUT /nutrition/settings', { goalRateLbPerWk: -1, kcalTarget: 2600 });
  expect(await checkin()).toEqual({ state: 'building', weighIns: 0, foodDays: 0 });
  // Today gets only 300 kcal, as a day still going on. Counted in, it would pull the average from
  // 2600 down to 2436. The weight just swings by 0.4 lb, which leaves a trend of -0.04 lb a week.
  for (let back = 13; back >= 0; back--) {
    const date = addDaysIso(today, -back);
    await call('PUT /nutrition/weight', { date, weightLb: 180 + (back % 2) * 0.4 });
    await log({ date, name: 'All day', kcal: back ? 2600 : 300 });
  }
  const lift = (back: number, reps: number) =>
    call('POST /v2/gym/workouts', {
      date: addDaysIso(today, -back),
      title: 'Push',
      exercises: [{ name: 'Bench press', sets: [{ weightLb: 100, reps }] }],
    });
  // The days at the edges of the two windows. Day 28 is too old for either, days 27 and 14 make
  // 2000 lb of volume before, and days 13 and 0 make 2400 since: a rise of 20 percent, worth 50
  // kcal.
  for (const [back, reps] of [
    [28, 50],
    [27, 10],
    [14, 10],
    [13, 20],
    [0, 4],
  ] as const)
    await lift(back, reps);
  const open = await checkin();
  // Besides stopping with a readable message, this narrows the type, so that the check-in can be
  // read below.
  if (open.state !== 'open') throw new Error(`It is ${open.state}.`);
  // Holding the weight takes 2620 kcal. Less 500 for the goal and plus 50 for lifting that is
  // 2170, but a single check-in moves the target by 250 at most, so it stops at 2350.
  expect(open.checkin).toMatchObject({
    avgKcal: 2600,
    fromKcal: 2600,
    toKcal: 2350,
    weighIns: 14,
    from: '2026-06-02',
    volumePct: 20,
    liftingKcal: 50,
  });

  const answer = async (answer: string) => {
    await call(`POST /v2/fuel/checkin/${open.checkin.id}`, { answer });
    return [(await day()).targets.kcalTarget, (await checkin()).state];
  };
  expect(await answer('approve')).toEqual([2350, 'none']);
  expect((await day()).targets).not.toHaveProperty('carbsTargetG');
  // Another device had it open still.
  expect(await answer('keep')).toEqual([2600, 'none']);
  // Approving puts 2350 in place and remembers 2600. A second approval first goes back to the
  // remembered targets, so the 2400 typed in between is not what a later undo restores.
  expect(await answer('approve')).toEqual([2350, 'none']);
  await call('PUT /nutrition/settings', { kcalTarget: 2400 });
  expect(await answer('approve')).toEqual([2350, 'none']);
  expect(await answer('undo')).toEqual([2600, 'open']);
  await call('PUT /nutrition/settings', { kcalTarget: 2400 });
  // The open check-in was made for 2600, so it is worked out anew under the same id. From 2400 the
  // wanted 2170 is within reach of one move.
  expect(await checkin()).toMatchObject({ checkin: { id: open.checkin.id, fromKcal: 2400, toKcal: 2170 } });
  await call('PUT /nutrition/settings', { kcalTarget: 2600 });
  // Nothing was approved this time, so keeping leaves the targets alone, and the 2600 is the one
  // just typed.
  expect(await answer('keep')).toEqual([2600, 'none']);
  backend.clock.now = at(addDaysIso(today, 6));
  expect(await checkin()).toEqual({ state: 'none' });
  backend.clock.now = at(addDaysIso(today, 7));
  // A new one is due after seven days, but the window has moved on and holds only seven weigh-ins
  // and seven food days. The old one, already answered, is all there is to show.
  expect(await checkin()).toEqual({ state: 'none' });
  // Brings the first day's 300 kcal up to 2600. It adds no food day, as that day had one already;
  // the three days after it make the seven into ten.
  await log({ date: today, name: 'The rest of the day', kcal: 2300 });
  for (const date of [1, 2, 3].map((days) => addDaysIso(today, days)))
    await log({ date, name: 'All day', kcal: 2600 });
  await call('PUT /nutrition/weight', { date: addDaysIso(today, 1), weightLb: 180 });
  const second = await checkin();
  expect(second).toMatchObject({ state: 'open', checkin: { foodDays: 10, weighIns: 8 } });
  // After weeks without any food it speaks of nothing that is so.
  backend.clock.now = at(addDaysIso(today, 40));
  // The second check-in is still open at this point and would show if its last day were not older
  // than the whole window.
  expect(await checkin()).toEqual({ state: 'none' });
  backend.clock.now = at(addDaysIso(today, 7));

  // Left open, it gives way to the next one.
  await call('PUT /nutrition/settings', { carbsTargetG: 300 });
  for (let days = 4; days <= 14; days++) {
    const date = addDaysIso(today, days);
    await call('PUT /nutrition/weight', { date, weightLb: 180 });
    await log({ date, name: 'All day', kcal: 2600 });
  }
  backend.clock.now = at(addDaysIso(today, 14));
  const third = await checkin();
  // Gives false for a check-in that isn't open, so the statuses expected below also prove that
  // both were.
  const approve = async (answered: FuelCheckinResponse) =>
    answered.state === 'open' &&
    (await call(`POST /v2/fuel/checkin/${answered.checkin.id}`, { answer: 'approve' })).status;
  // Making the third marked the second as replaced, which can't be answered any more. Its refusal
  // must leave the targets untouched for the third.
  expect([await approve(second), await approve(third)]).toEqual([409, 200]);
  const { kcalTarget, carbsTargetG } = (await day()).targets;
  // With carbs set by the user, the 250 kcal come off them alone: 300 - 62.5 = 237.5, rounded to
  // 238.
  expect([kcalTarget, carbsTargetG]).toEqual([2350, 238]);
});
