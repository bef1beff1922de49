/*
 * Opens the SQLite database in the given folder and creates its tables and index where they are
 * missing, so a first start and a later one take the same path.
 */
import { join } from 'node:path';
import Database from 'better-sqlite3';

export type Db = Database.Database;

export function openDatabase(data: string): Db {
  const db = new Database(join(data, 'brovik.db'));
  db.pragma('journal_mode = WAL');
  // With WAL, a power cut may undo the last commits but doesn't corrupt the file.
  db.pragma('synchronous = NORMAL');
  // What is deleted is overwritten too, in place of lying about in the file.
  db.pragma('secure_delete = ON');
  db.exec(`
    CREATE TABLE IF NOT EXISTS records (
      user_id TEXT NOT NULL,
      kind TEXT NOT NULL,
      key TEXT NOT NULL,
      value TEXT NOT NULL,
      PRIMARY KEY (user_id, kind, key)
    ) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS names (
      kind TEXT NOT NULL,
      name TEXT NOT NULL,
      user_id TEXT NOT NULL,
      PRIMARY KEY (kind, name)
    ) WITHOUT ROWID;
    CREATE INDEX IF NOT EXISTS names_of_user ON names (user_id);
  `);
  return db;
}
