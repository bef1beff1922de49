import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { runInNewContext } from 'node:vm';
import { afterEach, expect, it, vi } from 'vitest';
import { iconScript } from '../../scripts/page-design';
import { drawIcon } from './icons';
import { PAGE_ICONS } from './page-icons';

afterEach(() => vi.unstubAllGlobals());

const drawn = () => {
  const place = { innerHTML: 'before' } as Element;
  drawIcon(place, 'lock');
  return place.innerHTML;
};

it('draws from the table, and nothing without it', () => {
  expect(drawn()).toBe('');
  const page: Record<string, unknown> = {};
  runInNewContext(iconScript(), page);
  vi.stubGlobal('ICONS', page.ICONS);
  expect(drawn()).toMatch(/^<svg viewBox="0 0 24 24" aria-hidden="true">.*currentColor.*<\/svg>$/);
});

it('has every icon that a page’s markup names', () => {
  const src = join(import.meta.dirname, '..');
  const pages = readdirSync(src, { recursive: true, encoding: 'utf8' }).filter((path) =>
    path.endsWith('.html'),
  );
  const named = pages.flatMap(
    (path) => readFileSync(join(src, path), 'utf8').match(/(?<=data-icon=")[^"]*/g) ?? [],
  );
  expect(PAGE_ICONS).toEqual(expect.arrayContaining(named));
  expect(named).not.toEqual([]);
});
