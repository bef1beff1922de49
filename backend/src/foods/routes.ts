import { z } from 'zod';
import type { Feature } from '../context';
import { Refusal } from '../http/refusal';
import { drawingOfKind } from './drawings';

const KindParams = z.object({ kind: z.string() });

/** What there is to eat. */
export const foods: Feature = ({ app }) => {
  app.get('/v2/media/food/:kind', { schema: { params: KindParams } }, async ({ params }, reply) => {
    const drawing = await drawingOfKind(params.kind);
    if (!drawing) throw new Refusal(404, 'There is no picture of this food.');
    return reply.type('image/svg+xml').header('cache-control', 'public, max-age=86400').send(drawing);
  });
};
