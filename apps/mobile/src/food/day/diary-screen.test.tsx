/*
 * Checks that the diary shows the calorie goal beside the average when it is the only screen
 * rendered. The backend is faked, and the store is signed in before the screen appears.
 */
import { localDay } from '@brovik/shared';
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useStore } from '@/store';

import { accountRoutes } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { renderRoutes } from '../../../test/routes';
import { DiaryScreen } from './diary-screen';

test('the goal stands beside the average also where the diary is the first that is opened', async () => {
  const date = localDay();
  const totals = { kcal: 0, proteinG: 0, carbsG: 0, fatG: 0 };
  const targets = { userId: 'mia', kcalTarget: 2320, proteinTargetG: 115 };
  // The diary needs one logged day, or Month would show its empty state without any goal. The
  // target of 2,320 comes from the day's own answer.
  fakeBackend({
    ...accountRoutes('mia'),
    '/v2/fuel/diary': {
      month: date.slice(0, 7),
      days: [{ date, kcal: 400, proteinG: 20, meals: 1, fromPrep: 0 }],
    },
    [`/nutrition/day/${date}`]: { meals: [], water: {}, totals, targets },
    '/nutrition/trend': { days: [], weekly: [], suggestion: null },
  });
  await useStore.getState().bootstrap();
  await useStore.getState().phoneVerify('5550100', '123456');
  renderRoutes({ './diary.tsx': { default: DiaryScreen } }, '/diary');
  // The dot accepts whatever single character keepTogether leaves between the word and the number.
  expect(await screen.findByText(/goal.2,320/)).toBeTruthy();
});
