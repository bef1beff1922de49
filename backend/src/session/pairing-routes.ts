/*
 * Links computers to accounts by short codes, held in two separate stores so that a code of one
 * kind is unknown to the routes of the other. When the computer shows the code, its entry waits
 * until a phone approves it, which puts a session there for the next poll to fetch. When the phone
 * shows the code, whoever completes it gets the session at once and the code is spent. Unlinking
 * ends the linking that the asking session belongs to.
 */
import {
  type AuthSession,
  DeviceLinkApproveRequestSchema,
  DeviceLinkPollRequestSchema,
  type DeviceLinkPollResponse,
  type DeviceLinkStartResponse,
  type Done,
  LinkCompleteRequestSchema,
  type LinkStartResponse,
  MINUTE_MS,
} from '@brovik/shared';
import { type Computer, ComputerSchema } from '../computers/computers';
import { computerOf } from '../computers/headers';
import type { Feature } from '../context';
import { Refusal } from '../http/refusal';
import { createLinkCodes, LINK_CODE_SECONDS } from './link-codes';

const open = { open: true };
const phoneOnly = { phoneOnly: true };
/**
 * Lets a computer that leaves out details still start. The full ComputerSchema then decides:
 * either it parses as a whole, or no computer is noted.
 */
const HelloSchema = ComputerSchema.partial();
/** Polls overlap and answers get lost, so a computer may ask again for its session. */
const ASK_AGAIN = MINUTE_MS;

/** A code that a computer shows, and the session that it gets once the phone has approved it. */
interface Waiting {
  computer?: Computer;
  approvedBy?: string;
  session?: AuthSession;
  /** When the computer first got it. */
  givenAt?: number;
}

export const pairing: Feature = ({ app, accounts, computerLinks, computers, now }) => {
  const shownByComputers = createLinkCodes<Waiting>(now);
  const shownByPhones = createLinkCodes<{ userId: string }>(now);

  app.post(
    '/auth/link/device/start',
    { config: open, schema: { body: HelloSchema } },
    ({ body }): DeviceLinkStartResponse => ({
      code: shownByComputers.issue({ computer: ComputerSchema.safeParse(body).data }),
      expiresInSeconds: LINK_CODE_SECONDS,
    }),
  );

  app.post(
    '/auth/link/device/poll',
    { config: open, schema: { body: DeviceLinkPollRequestSchema } },
    ({ body }): DeviceLinkPollResponse => {
      const waiting = shownByComputers.find(body.code);
      if (!waiting) return { status: 'expired' };
      if (!waiting.session) return { status: 'pending' };
      // The minute runs from the first poll that finds a session, not from the approval. A poll
      // exactly 60 seconds later is still answered.
      waiting.givenAt ??= now();
      if (now() - waiting.givenAt > ASK_AGAIN) return { status: 'expired' };
      return { status: 'linked', session: waiting.session };
    },
  );

  app.post(
    '/auth/link/device/approve',
    { config: phoneOnly, schema: { body: DeviceLinkApproveRequestSchema } },
    async ({ userId, body }): Promise<Done> => {
      const waiting = shownByComputers.find(body.code);
      if (!waiting) {
        throw new Refusal(404, "That code isn't valid. Check the code on your computer.");
      }
      // Before any approval the asker is compared with itself and passes. Afterwards only the same
      // account may approve again.
      if ((waiting.approvedBy ?? userId) !== userId) {
        throw new Refusal(409, 'That code was used already. Get a new one on your computer.');
      }
      // Set before the await, so that another account approving while the session is being made is
      // already refused.
      waiting.approvedBy = userId;
      waiting.session ??= await accounts.session(userId, 'computer');
      if (waiting.computer) computers.visit(userId, waiting.computer);
      return {};
    },
  );

  app.post(
    '/auth/link/start',
    { config: phoneOnly },
    ({ userId }): LinkStartResponse => ({
      code: shownByPhones.issue({ userId }),
      expiresInSeconds: LINK_CODE_SECONDS,
    }),
  );

  app.post(
    '/auth/link/complete',
    { config: open, schema: { body: LinkCompleteRequestSchema.extend(HelloSchema.shape) } },
    async ({ body }): Promise<AuthSession> => {
      const link = shownByPhones.spend(body.code);
      const computer = ComputerSchema.safeParse(body).data;
      // Stays empty both for an unknown code and for an account that gives no session; either way
      // the answer is 404.
      const session = link && (await accounts.session(link.userId, 'computer'));
      if (!session) throw new Refusal(404, "That code isn't valid. Get a new one on your phone.");
      if (computer) computers.visit(session.userId, computer);
      return session;
    },
  );

  app.post('/computers/unlink', (request): Done => {
    const computer = computerOf(request);
    if (computer) computers.unlink(request.userId, computer.computerId);
    // Every token with this linking is refused from now on, including renewed ones. A phone's
    // session has none, so nothing ends here.
    if (request.link) computerLinks.end(request.userId, request.link);
    return {};
  });
};
