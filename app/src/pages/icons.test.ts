import { runInNewContext } from 'node:vm';
import { afterEach, expect, it, vi } from 'vitest';
import { iconScript } from '../../scripts/page-design';
import { drawIcon } from './icons';

afterEach(() => vi.unstubAllGlobals());

const drawn = (name: string) => {
  const place = { innerHTML: 'before' } as Element;
  drawIcon(place, name);
  return place.innerHTML;
};

it('draws from the table, and nothing without it or for an unknown name', () => {
  expect(drawn('check')).toBe('');
  const page: Record<string, unknown> = {};
  runInNewContext(iconScript(), page);
  vi.stubGlobal('ICONS', page.ICONS);
  expect(drawn('lock')).toMatch(/^<svg viewBox="0 0 24 24" aria-hidden="true">.*currentColor.*<\/svg>$/);
  expect([drawn('rocket'), drawn('constructor')]).toEqual(['', '']);
});
