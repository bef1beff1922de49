/*
 * Registers the scan endpoints and passes each request to the one `checkIns` object built from the
 * context. The handlers hold no scan logic: they join the user id with what the schemas let
 * through and wrap the result. The three routes that take a body share the raised limit.
 */
import {
  type BodyScanResult,
  type BodyScansResult,
  BodyScanUploadSchema,
  type Done,
  ScanReasonsRequestSchema,
  ScanShareUpdateSchema,
} from '@brovik/shared';
import type { Feature } from '../context';
import { IdParams } from '../http/params';
import { checkIns } from './check-ins';

/** Twelve poses, and four of the check-in before, each a text of up to 2.2 million characters. */
const withPoses = { bodyLimit: 36 * 1024 * 1024 };

export const scans: Feature = (context) => {
  const { app } = context;
  const own = checkIns(context);

  app.get('/v2/gym/scans', ({ userId }): BodyScansResult => ({ scans: own.list(userId) }));

  app.post(
    '/v2/gym/scans',
    { ...withPoses, schema: { body: BodyScanUploadSchema } },
    ({ userId, body }): BodyScanResult => ({
      scan: own.score(userId, body),
    }),
  );

  // `share` is split off and the rest of the body goes on as photos, so a field added to
  // ScanShareUpdateSchema would land among them.
  app.patch(
    '/v2/gym/scans/:id',
    { ...withPoses, schema: { params: IdParams, body: ScanShareUpdateSchema } },
    ({ userId, params: { id }, body: { share, ...photos } }): BodyScanResult => ({
      scan: own.share(userId, id, share, photos),
    }),
  );

  app.post(
    '/v2/gym/scans/:id/reasons',
    { ...withPoses, schema: { params: IdParams, body: ScanReasonsRequestSchema } },
    ({ userId, params: { id }, body }): BodyScanResult => ({ scan: own.explain(userId, id, body) }),
  );

  app.delete('/v2/gym/scans/:id', { schema: { params: IdParams } }, ({ userId, params: { id } }): Done => {
    own.remove(userId, id);
    return {};
  });
};
