/*
 * Checks what `readDraft` makes of an edited squad: when it can be saved, whom it invites and whom
 * it takes out, by role.
 */
import { expect, test } from 'vitest';

import { pickedFor, readDraft } from './squad-draft';
import type { SquadListItem } from './squads-store';

const owls = (role: SquadListItem['role']): SquadListItem => ({
  id: 'owls',
  name: 'Owls',
  members: ['me', 'ana'],
  invited: ['ben'],
  role,
});
const friendIds = ['ana', 'ben', 'cem'];

// A blank name or nobody to invite each prevents a new squad.
test.each([
  ['Owls', [], false],
  [' ', ['cem'], false],
  ['Owls', ['cem'], true],
])('a new squad %j with %j can be made: %s', (name, picked, canSave) => {
  expect(readDraft({ squad: undefined, name, picked, friendIds }).canSave).toBe(canSave);
});

test('who left the squad while it was edited can be invited again', () => {
  // Ana has left and Ben is still invited, so unticking him withdraws his invite, while ticking
  // her makes a new one.
  const squad = { ...owls('owner'), members: ['me'] };
  const invited = (ticks: Record<string, boolean>) =>
    readDraft({ squad, name: 'Owls', picked: pickedFor(squad, ticks), friendIds });
  expect(invited({ ben: false })).toMatchObject({ invite: [], remove: ['ben'] });
  expect(invited({ ana: true })).toMatchObject({ invite: ['ana'], remove: [] });
});

test('who runs a squad can take people and invites out, a plain member only invites', () => {
  // "me" is a member already and "stranger" is no friend, so only Cem is invited. Ana and Ben
  // aren't picked, which removes them if the role allows it.
  const picked = ['me', 'cem', 'stranger'];
  const read = (role: SquadListItem['role']) =>
    readDraft({ squad: owls(role), name: 'Owls', picked, friendIds });
  expect(read('admin')).toMatchObject({ invite: ['cem'], remove: ['ana', 'ben'], canSave: true });
  expect(read('member')).toMatchObject({ invite: ['cem'], remove: [], canManage: false });
});
