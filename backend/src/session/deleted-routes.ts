import type { DeletedResult } from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { SCANS } from '../scans/check-ins';
import { WORKOUTS } from '../workouts/workouts';

/** `photosOf`: the check-ins and workouts whose photos the device keeps. */
const DeletedSchema = z.object({ ticket: z.string(), photosOf: z.array(z.string()).default([]) });

/**
 * A phone keeps the photos of who has signed out, and no session to hear of a deletion by. Its ticket tells nothing of
 * what it doesn't name.
 */
export const deletions: Feature = ({ app, accounts, records, tokens }) => {
  app.post(
    '/auth/deleted',
    { config: { open: true }, schema: { body: DeletedSchema } },
    async ({ body }): Promise<DeletedResult> => {
      const userId = await tokens.checkTicket(body.ticket);
      if (!userId) return {};
      if (!accounts.exists(userId)) return { deletedAccount: userId };
      const account = records.of(userId);
      return { deleted: body.photosOf.filter((id) => !account.has(SCANS, id) && !account.has(WORKOUTS, id)) };
    },
  );
};
