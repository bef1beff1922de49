import type { z } from 'zod';
import type { Db } from './database';

/** One sort of record that accounts keep: its name in the database and its form. */
export interface Kind<T> {
  name: string;
  schema: z.ZodType<T>;
}

export const kind = <S extends z.ZodType>(name: string, schema: S): Kind<z.output<S>> => ({
  name,
  schema: schema as unknown as z.ZodType<z.output<S>>,
});

const ABOUT_ANOTHER = new Set<string>();

/** One whose records are each about another account, which they name, and which they go with. */
export function kindAboutAnother<S extends z.ZodType>(name: string, schema: S) {
  ABOUT_ANOTHER.add(name);
  return kind(name, schema);
}

export interface Range {
  /** Lowest and highest key, both included. */
  from?: string;
  to?: string;
  /** Only this many, taken from the end. */
  last?: number;
}

/**
 * The records of one account. A kind with a single record an account needs no key; where there are many,
 * they are listed in the order of their keys.
 */
export interface AccountRecords {
  has<T>(kind: Kind<T>, key?: string): boolean;
  get<T>(kind: Kind<T>, key?: string): T | undefined;
  list<T>(kind: Kind<T>, range?: Range): T[];
  put<T>(kind: Kind<T>, value: T, key?: string): T;
  remove<T>(kind: Kind<T>, key?: string): boolean;
}

export type Records = ReturnType<typeof createRecords>;

export function createRecords(db: Db) {
  const one = db.prepare<[string, string, string], string>(
    'SELECT value FROM records WHERE user_id = ? AND kind = ? AND key = ?',
  );
  const many = db.prepare<[string, string, string, string, number], string>(
    'SELECT value FROM records WHERE user_id = ? AND kind = ? AND key >= ? AND key <= ? ORDER BY key DESC LIMIT ?',
  );
  const write = db.prepare<[string, string, string, string]>(
    'INSERT OR REPLACE INTO records (user_id, kind, key, value) VALUES (?, ?, ?, ?)',
  );
  const erase = db.prepare<[string, string, string]>(
    'DELETE FROM records WHERE user_id = ? AND kind = ? AND key = ?',
  );
  const eraseAll = db.prepare<[string]>('DELETE FROM records WHERE user_id = ?');
  const eraseAbout = db.prepare<{ kinds: string; userId: string }>(
    `DELETE FROM records WHERE kind IN (SELECT value FROM json_each(@kinds))
      AND (instr(key, @userId) OR instr(value, @userId))`,
  );
  const any = db.prepare<[string, string, string]>(
    'SELECT 1 FROM records WHERE user_id = ? AND kind = ? AND key = ?',
  );
  one.pluck();
  many.pluck();

  function read<T>(kind: Kind<T>, text: string): T {
    const { success, data, error } = kind.schema.safeParse(JSON.parse(text));
    if (success) return data;
    throw new Error(
      `A stored "${kind.name}" doesn't fit its schema any more. Give the new field a default, or delete backend/.data.`,
      { cause: error },
    );
  }

  return {
    of: (userId: string): AccountRecords => ({
      has: (kind, key = '') => any.get(userId, kind.name, key) !== undefined,
      get(kind, key = '') {
        const text = one.get(userId, kind.name, key);
        return text === undefined ? undefined : read(kind, text);
      },
      list(kind, { from = '', to = '\u{10ffff}', last = -1 } = {}) {
        return many
          .all(userId, kind.name, from, to, last)
          .reverse()
          .map((text) => read(kind, text));
      },
      put(kind, value, key = '') {
        // A record that can't be read again would fail every later request for it.
        write.run(userId, kind.name, key, JSON.stringify(kind.schema.parse(value)));
        return value;
      },
      remove: (kind, key = '') => erase.run(userId, kind.name, key).changes > 0,
    }),
    /** Makes several changes at once or, when `work` throws, none of them. */
    together: <T>(work: () => T): T => db.transaction(work)(),
    removeAccount(userId: string) {
      eraseAll.run(userId);
      eraseAbout.run({ kinds: JSON.stringify([...ABOUT_ANOTHER]), userId });
    },
    /** Empties the journal, in which deleted records can be read for some time. Not while changes are being made. */
    emptyJournal: () => void db.pragma('wal_checkpoint(TRUNCATE)'),
  };
}
