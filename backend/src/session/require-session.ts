import type { AccountDeleted } from '@brovik/shared';
import { isFromComputer } from '../computers/headers';
import type { App } from '../http/app';
import { Refusal } from '../http/refusal';
import type { Accounts } from './accounts';
import type { ComputerLinks } from './computer-links';
import type { Session, Tokens } from './tokens';

declare module 'fastify' {
  interface FastifyContextConfig {
    /** Answers without a session; every other route needs one. */
    open?: boolean;
    /**
     * Not for a linked computer: what it would get here ends a lock that waits for the Block, or lets it stay in the
     * account after it was unlinked.
     */
    phoneOnly?: boolean;
  }
  interface FastifyRequest {
    /** The account that asks; empty on an open route. */
    userId: string;
    /** The linking of the computer that asks. */
    link?: string;
  }
}

export const sessionEnded = () => new Refusal(401, 'Your session has ended. Sign in again.');

type Signed = Pick<Session, 'userId' | 'link'>;
export type CheckSession = ReturnType<typeof createSessionCheck>;

/** Refuses a session that was rightly given, but whose account is deleted or whose computer is unlinked. */
export function createSessionCheck(accounts: Accounts, computerLinks: ComputerLinks) {
  return (session: Signed) => {
    if (!accounts.exists(session.userId)) {
      const deleted: AccountDeleted = { deletedAccount: session.userId };
      throw new Refusal(401, 'This account was deleted.', deleted);
    }
    if (!computerLinks.isOpen(session)) throw sessionEnded();
  };
}

/** Lets only signed-in requests through and hands the full app a newer token in time. */
export function requireSession(app: App, tokens: Tokens, checkSession: CheckSession) {
  app.decorateRequest('userId', '');
  app.decorateRequest('link', undefined);
  app.addHook('onRequest', async (request, reply) => {
    if (request.is404 || request.routeOptions.config.open) return;
    const [, token] = /^Bearer (.+)$/i.exec(request.headers.authorization ?? '') ?? [];
    const session = token && (await tokens.check(token));
    if (!session) throw sessionEnded();
    checkSession(session);
    if (session.link && request.routeOptions.config.phoneOnly)
      throw new Refusal(403, 'Do that on your phone.');
    request.userId = session.userId;
    request.link = session.link;
    // Else browsers and phones keep the account's records, and the newer token, on disk past a sign-out.
    reply.header('cache-control', 'no-store');

    if (isFromComputer(request)) return;
    const next = await tokens.successor(token, session);
    if (next) reply.header('x-brovik-session', next);
  });
  // A photo takes its time to arrive. Nothing is kept of an account that was deleted meanwhile.
  app.addHook('preHandler', async (request) => {
    if (request.userId && request.body) checkSession(request);
  });
}
