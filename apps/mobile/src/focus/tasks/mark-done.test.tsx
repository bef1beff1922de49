/*
 * Lets the backend refuse a finished task and checks what the user is told: the photo check's
 * reason for a 422, the general title for a 500. In both cases the caller gets null.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { beforeEach, expect, test } from 'vitest';

import { markTokenResolved } from '@/api/req';
import { AlertHost } from '@/ui';

import { fakeBackend, refuse } from '../../../test/fake-backend';
import { markTaskDone } from './mark-done';

beforeEach(() => markTokenResolved());

test.each([
  ['the photo check’s reason', refuse(422, 'That photo shows no work.'), 'That photo shows no work.'],
  ['a plain failure', refuse(500, 'Oops'), "Couldn't mark it done"],
])('a refused task tells %s', async (_, answer, title) => {
  // The id holds a slash, which has to be escaped to stay within one path segment.
  const backend = fakeBackend({ 'PATCH /v2/squad/tasks/a%2Fb': answer });
  render(<AlertHost />);
  expect(await markTaskDone('a/b', 'photo')).toBeNull();
  expect(backend.requests[0]?.body).toEqual({ status: 'done', photo: 'photo' });
  await screen.findByRole('heading', { name: title });
  await userEvent.click(screen.getByRole('button', { name: 'OK' }));
});
