import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Server } from 'node:https';
import compress from '@fastify/compress';
import cors from '@fastify/cors';
import fastify, {
  type FastifyBaseLogger,
  type FastifyInstance,
  type FastifyReply,
  type FastifyTypeProvider,
} from 'fastify';
import type { z } from 'zod';
import { acceptJson } from './json';
import { Refusal } from './refusal';

/** Gives a handler the types of the zod schemas that its route names. */
interface ZodTypes extends FastifyTypeProvider {
  validator: this['schema'] extends z.ZodType ? z.output<this['schema']> : unknown;
  serializer: unknown;
}

declare module 'fastify' {
  interface FastifyContextConfig {
    /** Takes numbers of any size: nobody loses a workout over a slip of the finger. */
    anyNumber?: boolean;
  }
}

export type App = FastifyInstance<Server, IncomingMessage, ServerResponse, FastifyBaseLogger, ZodTypes>;

/** Records are far smaller. */
const LARGEST_BODY = 1024 * 1024;
/** The option of a route that takes photos: `app.put(path, { ...withPhotos, schema }, …)`. */
export const withPhotos = { bodyLimit: 10 * LARGEST_BODY };
/** As many as the phone numbers of somebody with a long contacts book. */
const LONGEST_LIST = 5000;
/** Nobody eats, weighs or spends more, and no sum of such numbers is too large to keep. */
const LARGEST_NUMBER = 1e9;
const LOCAL_PAGE = /^http:\/\/(127\.0\.0\.1|localhost):\d+$/;

export async function createApp(tls: { key: string; cert: string }): Promise<App> {
  const app = fastify({
    https: tls,
    bodyLimit: LARGEST_BODY,
    forceCloseConnections: true,
    routerOptions: { ignoreTrailingSlash: true, maxParamLength: 200 },
  }).withTypeProvider<ZodTypes>();

  await app.register(cors, {
    origin: LOCAL_PAGE,
    methods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
    allowedHeaders: ['authorization', 'content-type'],
    exposedHeaders: ['x-brovik-session'],
    maxAge: 600,
  });
  await app.register(compress);
  acceptJson(app);
  checkWithZod(app);
  refuseExcess(app);
  answerErrorsAsSentences(app);
  return app;
}

function checkWithZod(app: App) {
  app.setValidatorCompiler<z.ZodType>(({ schema }) => (data) => {
    const result = schema.safeParse(data ?? {});
    if (result.success) return { value: result.data };
    const [issue] = result.error.issues;
    const where = issue?.path.join('.');
    return {
      error: new Refusal(400, "That doesn't look right. Check it and try again.", {
        detail: where ? `${where}: ${issue?.message}` : issue?.message,
      }),
    };
  });
}

function refuseExcess(app: App) {
  app.addHook('preHandler', async ({ body, routeOptions: { config, schema } }) => {
    // A film arrives as a stream.
    const left = schema?.body ? [body] : [];
    while (left.length > 0) {
      const next = left.pop();
      if (typeof next === 'number' && Math.abs(next) > LARGEST_NUMBER && !config.anyNumber)
        throw new Refusal(400, 'That number is too large to keep.');
      if (typeof next !== 'object' || next === null) continue;
      if (Array.isArray(next) && next.length > LONGEST_LIST)
        throw new Refusal(400, 'That list is too long to keep.');
      for (const value of Object.values(next)) left.push(value);
    }
  });
}

function answerErrorsAsSentences(app: App) {
  const nothingHere = (_request: unknown, reply: FastifyReply) =>
    reply.code(404).send({ error: "There's nothing here." });
  app.setNotFoundHandler(nothingHere);
  app.setErrorHandler<Error & { statusCode?: number; code?: string }>((error, request, reply) => {
    // What failed may have been a file.
    reply.type('application/json');
    // Its owner deleted it just as it was to be sent.
    if (error.code === 'ENOENT' && request.method === 'GET') return nothingHere(request, reply);
    if (error instanceof Refusal) {
      return reply.code(error.status).send({ error: error.message, ...error.details });
    }
    if (error.statusCode === 413) return reply.code(413).send({ error: "That's too large to send." });
    if (error.statusCode && error.statusCode < 500) {
      return reply
        .code(error.statusCode)
        .send({ error: "That couldn't be read. Try again.", detail: error.message });
    }
    console.error(`${request.method} ${request.routeOptions.url} failed:`, error);
    return reply.code(500).send({ error: 'Something went wrong on our side. Try again.' });
  });
}
