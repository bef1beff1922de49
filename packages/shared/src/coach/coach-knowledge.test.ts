/*
 * Checks the default type of an ingested text and the form of a website's address.
 */
import { expect, it } from 'vitest';
import { IngestTextSchema, IngestWebsiteSchema } from './coach-knowledge';

it('files a text as a note, and a website only by its full address', () => {
  expect(IngestTextSchema.parse({ title: 'Diet', text: 'No dairy' }).type).toBe('note');
  expect(IngestWebsiteSchema.safeParse({ url: 'brovik.example' }).success).toBe(false);
  expect(IngestWebsiteSchema.safeParse({ url: 'https://brovik.example' }).success).toBe(true);
});
