import * as z from 'zod';
import { textUpTo } from '../schemas';

export const CommentText = textUpTo(
  500,
  z.string().trim().min(1, 'Write something first.'),
  'Keep it under 500 characters.',
);

export const HANDLE_MIN = 3;
export const HANDLE_MAX = 20;

export const normalizeHandle = (text: string) => text.trim().replace(/^@+/, '').toLowerCase();

/** Takes a handle as people type it ("@Maya_7 ") and gives the one that is stored ("maya_7"). */
export const HandleSchema = z
  .string()
  .transform(normalizeHandle)
  .pipe(
    z
      .string()
      .min(HANDLE_MIN, `At least ${HANDLE_MIN} characters.`)
      .max(HANDLE_MAX, `At most ${HANDLE_MAX} characters.`)
      .regex(/^[a-z0-9_]*$/, 'Letters, numbers and _ only.'),
  );
