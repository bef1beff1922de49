import { z } from 'zod';

/** What routes take from their path: `/:id`, or whose post it is with `/:author/:id`. */
export const IdParams = z.object({ id: z.string() });
export const PostParams = IdParams.extend({ author: z.string() });
