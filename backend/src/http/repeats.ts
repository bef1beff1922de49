import type { App } from './app';

declare module 'fastify' {
  interface FastifyRequest {
    /** What is asked for, and by whom. Who got no answer asks under the same name again. */
    wish?: string;
  }
}

const MOST_ANSWERS = 500;
const LONGEST_ANSWER = 64 * 1024;
const LONGEST_ID = 100;

/** Does what is asked for under a `requestId` once: whoever repeats it gets the answer that was lost. */
export function answerRepeats(app: App) {
  const answers = new Map<string, { userId: string; text: string }>();

  app.decorateRequest('wish', undefined);
  app.addHook('preValidation', async (request, reply) => {
    const { requestId } = (request.body ?? {}) as { requestId?: unknown };
    if (!request.userId || typeof requestId !== 'string' || requestId.length > LONGEST_ID) return;
    request.wish = [request.userId, request.method, request.url, requestId].join(' ');
    const known = answers.get(request.wish);
    if (known) return reply.type('application/json').send(known.text);
  });

  app.addHook('onSend', async ({ method, userId, wish }, reply, text) => {
    if (reply.statusCode >= 300) return;
    if (method === 'DELETE') {
      // What was added may be gone now: asked for again, it is wanted again.
      for (const [each, known] of answers) if (known.userId === userId) answers.delete(each);
    }
    if (!wish || typeof text !== 'string' || text.length > LONGEST_ANSWER) return;
    answers.delete(wish);
    answers.set(wish, { userId, text });
    const [oldest] = answers.keys();
    if (oldest && answers.size > MOST_ANSWERS) answers.delete(oldest);
  });
}
