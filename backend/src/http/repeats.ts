import { MINUTE_MS } from '@brovik/shared';
import { z } from 'zod';
import { kindAboutAnother, type Records } from '../store/records';
import type { App } from './app';

declare module 'fastify' {
  interface FastifyRequest {
    /** What is asked for. Who got no answer asks under the same name again. */
    wish?: string;
  }
}

/** Whoever asks again does so within minutes. */
const KEPT_MS = 60 * MINUTE_MS;
const LONGEST_ID = 100;

const ANSWERED = kindAboutAnother(
  'answered',
  z.object({ wish: z.string(), at: z.number(), answer: z.unknown() }),
);

/**
 * Does what is asked for under a `requestId` once: whoever repeats it gets the answer that was lost. Answers are kept
 * together with what they tell of, so that one can't be there without the other after the backend was stopped.
 */
export function answerRepeats(app: App, records: Records, now: () => number) {
  app.decorateRequest('wish', undefined);
  // The validated body has no id any more.
  app.addHook('preValidation', async (request) => {
    const { requestId } = (request.body ?? {}) as { requestId?: unknown };
    if (typeof requestId !== 'string' || requestId.length > LONGEST_ID) return;
    request.wish = [request.method, request.url, requestId].join(' ');
  });

  app.addHook('onRoute', (route) => {
    const { handler } = route;
    route.handler = function (request, reply) {
      const { userId, wish } = request;
      if (!userId || !wish) return handler.call(this, request, reply);
      const account = records.of(userId);
      return records.together(() => {
        const known = account.get(ANSWERED, wish);
        if (known && now() - known.at < KEPT_MS) return known.answer;
        const answer = handler.call(this, request, reply);
        // What waits can't be done at once. Nothing that adds something does.
        if (answer instanceof Promise) return answer;
        for (const old of account.list(ANSWERED))
          if (now() - old.at >= KEPT_MS) account.remove(ANSWERED, old.wish);
        account.put(ANSWERED, { wish, at: now(), answer }, wish);
        return answer;
      });
    };
  });

  app.addHook('onSend', async ({ method, userId }, reply) => {
    if (method !== 'DELETE' || reply.statusCode >= 300) return;
    // What was added may be gone now: asked for again, it is wanted again.
    const account = records.of(userId);
    for (const { wish } of account.list(ANSWERED)) account.remove(ANSWERED, wish);
  });
}
