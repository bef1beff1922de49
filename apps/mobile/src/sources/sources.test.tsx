/*
 * Checks where the info button leads and how much the sources screen lists for a topic.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { renderRoutes } from '../../test/routes';
import { SourcesInfo } from './sources-info';
import { SourcesScreen } from './sources-screen';

const number = { default: () => <SourcesInfo topic="food" /> };
const sources = { default: SourcesScreen };
/**
 * /plan belongs to no tab and has no sources route of its own, which brings the fallback to /you
 * into play.
 */
const routes = {
  './fuel/targets.tsx': number,
  './fuel/sources.tsx': sources,
  './plan.tsx': number,
  './you/sources.tsx': sources,
};

test.each([
  ['/fuel/targets', '/fuel/sources'],
  ['/plan', '/you/sources'],
])('from %s the studies open at %s', async (from, to) => {
  renderRoutes(routes, from);
  fireEvent.click(screen.getByRole('button', { name: 'Sources' }));
  await screen.findAllByText('Protein, carbs and fat');
  expect(window.location.pathname + window.location.search).toBe(`${to}?topic=food`);
});

// The full list has 3 + 3 + 1 + 1 + 1 + 3 = 12 works in six sections. "constructor" is a name that
// every plain object inherits, and it must give the full list as well.
test.each([
  ['?topic=micros', 1, 1],
  ['', 6, 12],
  ['?topic=constructor', 6, 12],
])('"%s" shows %i sections and %i works', (query, sections, works) => {
  renderRoutes(routes, `/you/sources${query}`);
  expect(screen.getAllByRole('heading', { level: 3 })).toHaveLength(sections);
  // The one more is the link to all sources.
  expect(screen.getAllByRole('link')).toHaveLength(works + 1);
});
