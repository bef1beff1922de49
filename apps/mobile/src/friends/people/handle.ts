import { HANDLE_MAX, type HandleCheck, HandleSchema, normalizeHandle } from '@brovik/shared';

import { failureText } from '@/api/req';

/** The handle that a name suggests. */
export const handleFrom = (name: string) =>
  normalizeHandle(name)
    .replace(/[^a-z0-9_]/g, '')
    .slice(0, HANDLE_MAX);

type Written = {
  /** As it stands in the field. */
  text: string;
  /** The user's handle so far. */
  current?: string;
  /** The backend's last answer about this very handle. */
  check?: HandleCheck | Error;
  saveError?: string;
};

/** What the text in the handle field comes to. */
export function readHandle(text: string, current?: string) {
  const handle = normalizeHandle(text);
  const { error } = HandleSchema.safeParse(handle);
  const isCurrent = current !== undefined && handle === current;
  return {
    handle,
    fault: error && (error.issues[0]?.message ?? 'Not a valid handle.'),
    isCurrent,
    isChanged: text !== '' && !isCurrent,
  };
}

type Line = { text: string; tone?: 'ok' | 'danger' };

/** What stands below the field. */
export function handleLine({ text, current, check, saveError }: Written): Line {
  const { handle, fault, isCurrent } = readHandle(text, current);
  if (saveError) return { text: saveError, tone: 'danger' };
  if (text === '') return { text: 'Letters, numbers and _ only.' };
  if (fault) return { text: fault, tone: 'danger' };
  if (isCurrent) return { text: 'This is your handle.' };
  if (!check) return { text: 'Checking…' };
  if (check instanceof Error) return { text: failureText(check, "Couldn't check it."), tone: 'danger' };
  if (check.available) return { text: `@${handle} is yours to take.`, tone: 'ok' };
  return { text: check.reason ?? 'That handle is taken.', tone: 'danger' };
}
