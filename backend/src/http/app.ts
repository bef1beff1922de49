import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Server } from 'node:https';
import cors from '@fastify/cors';
import fastify, { type FastifyBaseLogger, type FastifyInstance, type FastifyTypeProvider } from 'fastify';
import type { z } from 'zod';
import { acceptJson } from './json';
import { Refusal } from './refusal';

/** Gives a handler the types of the zod schemas that its route names. */
interface ZodTypes extends FastifyTypeProvider {
  validator: this['schema'] extends z.ZodType ? z.output<this['schema']> : unknown;
  serializer: unknown;
}

export type App = FastifyInstance<Server, IncomingMessage, ServerResponse, FastifyBaseLogger, ZodTypes>;

/** Records are far smaller. */
const LARGEST_BODY = 1024 * 1024;
/** The option of a route that takes photos: `app.put(path, { ...withPhotos, schema }, …)`. */
export const withPhotos = { bodyLimit: 10 * LARGEST_BODY };
/** As many as the phone numbers of somebody with a long contacts book. */
const LONGEST_LIST = 5000;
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
  acceptJson(app);
  checkWithZod(app);
  answerErrorsAsSentences(app);
  return app;
}

function checkWithZod(app: App) {
  app.setValidatorCompiler<z.ZodType>(({ schema }) => (data) => {
    const result = schema.safeParse(data ?? {});
    if (result.success) {
      return hasEndlessList(result.data)
        ? { error: new Refusal(400, 'That list is too long to keep.') }
        : { value: result.data };
    }
    const [issue] = result.error.issues;
    const where = issue?.path.join('.');
    return {
      error: new Refusal(400, "That doesn't look right. Check it and try again.", {
        detail: where ? `${where}: ${issue?.message}` : issue?.message,
      }),
    };
  });
}

function hasEndlessList(data: unknown): boolean {
  const left = [data];
  while (left.length > 0) {
    const next = left.pop();
    if (typeof next !== 'object' || next === null) continue;
    if (Array.isArray(next) && next.length > LONGEST_LIST) return true;
    for (const value of Object.values(next)) left.push(value);
  }
  return false;
}

function answerErrorsAsSentences(app: App) {
  app.setNotFoundHandler((_request, reply) => reply.code(404).send({ error: "There's nothing here." }));
  app.setErrorHandler<Error & { statusCode?: number }>((error, request, reply) => {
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
