import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import serveStatic from '@fastify/static';
import type { App } from './app';
import { page } from './page';

declare module 'fastify' {
  interface FastifyContextConfig {
    /** A page of its own, not a screen of the full app. */
    page?: boolean;
  }
}

const API_URL_TAG = /<meta[^>]*name="brovik-api-url"[^>]*>/;
const OWN_ORIGIN = '<meta name="brovik-api-url" content="">';

/**
 * Serves the full app's web build. Its screens share addresses with the API ("/lock", "/alarm"), so a
 * browser that opens an address gets the app, and the app's own requests get their answers.
 */
export async function serveWebApp(app: App, folder: string) {
  await app.register(serveStatic, {
    root: folder,
    serve: false,
    preCompressed: true,
    logLevel: 'silent',
  });

  app.addHook('onRequest', async (request, reply) => {
    const opensPage = request.method === 'GET' && request.headers.accept?.includes('text/html');
    if (!opensPage || request.routeOptions.config.page || extname(pathOf(request.url))) return;
    return reply
      .header('vary', 'accept')
      .header('cache-control', 'no-cache')
      .type('text/html')
      .send(await indexPage(folder));
  });

  app.get<{ Params: { '*': string } }>('/*', { config: { open: true } }, (request, reply) => {
    const hashed = /^\/(_expo\/static|assets)\//.test(request.url);
    return reply.sendFile(request.params['*'], hashed ? { maxAge: '365d', immutable: true } : { maxAge: 0 });
  });
}

const pathOf = (url: string) => url.split('?', 1)[0] ?? url;

/** The page asks the address that it came from, whatever address it was built for. */
async function indexPage(folder: string) {
  try {
    const html = await readFile(join(folder, 'index.html'), 'utf8');
    return API_URL_TAG.test(html)
      ? html.replace(API_URL_TAG, OWN_ORIGIN)
      : html.replace('</head>', `${OWN_ORIGIN}</head>`);
  } catch {
    return page('Brovik', "<p>The full app isn't built yet. Run <code>npm start</code>, then reload.</p>");
  }
}
