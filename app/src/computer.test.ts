import { expect, it } from 'vitest';
import { computerHeaders, computerHello } from './computer';
import { DEFAULTS } from './store';

it.each([
  ['Studio.LOCAL', 'Studio', 'Studio'],
  ['x'.repeat(50), 'x'.repeat(40), 'x'.repeat(40)],
  ['Leo’s Büro', 'Leo’s Büro', 'Leos Büro'],
  ['Компьютер', 'Компьютер', ''],
])('names the computer %s', (host, name, header) => {
  const cfg = { ...DEFAULTS, computerId: 'id' };
  expect(computerHello(cfg, host)).toMatchObject({ computerId: 'id', computerName: name });
  expect(new Headers(computerHeaders(cfg, host)).get('x-brovik-computer-name')).toBe(header);
});

it('has no name to give without an id', () => {
  expect([computerHello({ ...DEFAULTS }), computerHeaders({ ...DEFAULTS })]).toEqual([{}, {}]);
});
