/*
 * Serves food search, chain menus, barcode lookup and pictures over HTTP. Each route checks its
 * input with a schema, then passes it to a lookup that does the work, so the handlers only shape
 * the answer.
 */
import type { FuelBarcodeResponse, FuelSearchResponse } from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { Refusal } from '../http/refusal';
import { drawingOfKind } from './drawings';
import { foodWithBarcode } from './packaged';
import { searchFoods, searchMenu } from './search';

const KindParams = z.object({ kind: z.string() });
/**
 * Query values arrive as text, hence the coercion; a margin of 20 is refused, and a missing one is
 * 0.
 */
const PictureQuery = z.object({ margin: z.coerce.number().min(0).max(16).default(0) });
const CodeParams = z.object({ code: z.string() });
const SearchQuery = z.object({ q: z.string().max(200).default('') });

/** What there is to eat. */
export const foods: Feature = ({ app }) => {
  app.get(
    '/v2/fuel/search',
    { schema: { querystring: SearchQuery } },
    ({ query }): FuelSearchResponse => searchFoods(query.q),
  );
  app.get(
    '/v2/fuel/search/menu',
    { schema: { querystring: SearchQuery } },
    ({ query }): FuelSearchResponse => ({
      foods: searchMenu(query.q),
    }),
  );
  // An unknown code is answered with a null food, since JSON would drop an undefined one.
  app.get(
    '/v2/fuel/barcode/:code',
    { schema: { params: CodeParams } },
    ({ params }): FuelBarcodeResponse => ({
      food: foodWithBarcode(params.code) ?? null,
    }),
  );

  app.get(
    '/v2/media/food/:kind',
    { config: { open: true }, schema: { params: KindParams, querystring: PictureQuery } },
    async ({ params, query }, reply) => {
      const drawing = await drawingOfKind(params.kind, query.margin);
      // Thrown before the headers are set, so the day of caching goes only to real drawings.
      if (!drawing) throw new Refusal(404, 'There is no picture of this food.');
      return reply.type('image/svg+xml').header('cache-control', 'public, max-age=86400').send(drawing);
    },
  );
};
