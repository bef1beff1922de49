import type { Db } from './database';

/** What only one account can hold at a time. */
export type NameKind =
  | 'phone'
  | 'device'
  | 'recovery-device'
  | 'push-token'
  | 'apple'
  | 'google'
  | 'handle'
  | 'referral'
  | 'listed-name';

export type Names = ReturnType<typeof createNames>;

/** Finds the account behind a phone number, a device, a handle… */
export function createNames(db: Db) {
  const find = db.prepare<[NameKind, string], string>(
    'SELECT user_id FROM names WHERE kind = ? AND name = ?',
  );
  const held = db.prepare<[NameKind, string], string>(
    'SELECT name FROM names WHERE kind = ? AND user_id = ? ORDER BY name',
  );
  const begin = db.prepare<[NameKind, string, string, number], string>(
    'SELECT user_id FROM names WHERE kind = ? AND name >= ? AND name < ? ORDER BY name LIMIT ?',
  );
  const write = db.prepare<[NameKind, string, string]>(
    'INSERT OR REPLACE INTO names (kind, name, user_id) VALUES (?, ?, ?)',
  );
  const erase = db.prepare<[NameKind, string, string]>(
    'DELETE FROM names WHERE kind = ? AND name = ? AND user_id = ?',
  );
  const eraseAll = db.prepare<[string]>('DELETE FROM names WHERE user_id = ?');
  find.pluck();
  held.pluck();
  begin.pluck();

  return {
    holder: (kind: NameKind, name: string) => find.get(kind, name),
    of: (userId: string, kind: NameKind) => held.all(kind, userId),
    /** Accounts with a name that begins so. */
    startingWith: (kind: NameKind, start: string, most: number) =>
      begin.all(kind, start, `${start}\u{10ffff}`, most),
    /** Gives the name to the account unless another one holds it. */
    claim(userId: string, kind: NameKind, name: string) {
      const holder = find.get(kind, name);
      if (holder && holder !== userId) return false;
      if (!holder) write.run(kind, name, userId);
      return true;
    },
    /** Gives the name to the account, whoever held it. */
    take: (userId: string, kind: NameKind, name: string) => void write.run(kind, name, userId),
    release: (userId: string, kind: NameKind, name: string) => void erase.run(kind, name, userId),
    removeAccount: (userId: string) => eraseAll.run(userId),
  };
}
