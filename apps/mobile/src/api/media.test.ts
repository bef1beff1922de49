/*
 * Checks that the token goes with the backend's own pictures alone, and which failures of a photo
 * check have words for the user.
 */
import { expect, test } from 'vitest';

import { liftPhotoPath, mediaSource, photoCheckText } from './media';
import { ApiError, setToken } from './req';

test('only the backend’s own pictures are asked for with the token, and each keeps one source', () => {
  const path = liftPhotoPath('a/b', 'p1');
  expect(path).toBe('/v2/media/lifts/a%2Fb/p1');
  setToken(null);
  // This source is kept without headers. The next `setToken` must empty that store, or the old one
  // would come back.
  expect(mediaSource(path)).not.toHaveProperty('headers');
  setToken('a.b.c');
  expect(mediaSource(path)).toMatchObject({ headers: { Authorization: 'Bearer a.b.c' } });
  // `toBe` compares identity: an equal copy would make the view fetch again.
  expect(mediaSource(path)).toBe(mediaSource(path));
  expect(mediaSource('https://elsewhere.example/me.jpg')).toEqual({
    uri: 'https://elsewhere.example/me.jpg',
  });
});

// Both the status and the body must fit: 400 is no photo check, broken JSON gives no answer, and 7
// is no sentence.
test.each([
  [422, '{"error":"No face."}', 'No face.'],
  [502, '{"error":"No face."}', 'No face.'],
  [400, '{"error":"No face."}', undefined],
  [422, '{"error":"No face."} and more', undefined],
  [422, '{"error":7}', undefined],
])('a photo refused with %i and %s', (status, body, text) => {
  expect(photoCheckText(new ApiError(status, '/v2/x', body))).toBe(text);
});
