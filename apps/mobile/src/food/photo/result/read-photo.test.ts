/*
 * Checks how often a failed photo request is repeated and what the user is told once it stays
 * failed. The backend call is replaced by a spy, so a reading case lists just the failures that
 * come before a good answer, while the wording cases hand an error straight to `photoFailure`.
 */
import { expect, test, vi } from 'vitest';

import { ApiError } from '@/api/api-error';

import { fuelApi } from '../../fuel/fuel-api';
import { photoFailure, readPhoto } from './read-photo';

const failure = (status: number, body = '') => new ApiError(status, '/v2/fuel/photo', body);
const answer = { name: 'Toast', items: [], left: 4 };

test.each([
  [[failure(0)], 'read'],
  [[failure(0), failure(0)], 0],
  [[failure(0), failure(429)], 429],
  [[failure(500)], 500],
])('a reading that fails with %j ends as %s', async (failures, end) => {
  // The rejections queued below are used up before this standing answer: one status 0 ends as
  // 'read' through the second try, two end as 0.
  const photo = vi.spyOn(fuelApi, 'photo').mockReset().mockResolvedValue(answer);
  for (const each of failures) photo.mockRejectedValueOnce(each);
  const outcome = await readPhoto({ image: 'x' }, () => {}).then(
    () => 'read',
    ({ status }: ApiError) => status,
  );
  expect(outcome).toBe(end);
});

test.each([
  [failure(429), 'No photos left today. Search or scan instead.', false],
  [failure(429, '{"error":"That was it."}'), 'That was it.', false],
  [failure(0, 'no answer'), "Couldn't reach Brovik. Check your connection.", true],
  [new SyntaxError('JSON'), "Couldn't reach Brovik. Check your connection.", true],
  [failure(500, '<html>'), "Couldn't read that photo.", true],
  [failure(422, '{"error":"Too dark."}'), 'Too dark.', true],
])('%s says why, and whether to try again', (error, text, mayRetry) => {
  expect(photoFailure(error)).toEqual({ text, mayRetry });
});
