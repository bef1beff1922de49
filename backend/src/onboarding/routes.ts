import { type Done, PhysiqueUploadSchema, type V2AnswersResponse, V2AnswersSchema } from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { withPhotos } from '../http/app';
import { Refusal } from '../http/refusal';
import { acceptPlan } from './accept-plan';
import { ANSWERS } from './answers';

/** What a new user answered, and the plan that comes of it. */
export const onboarding: Feature = (context) => {
  const { app, records } = context;
  app.get(
    '/v2/onboarding/answers',
    ({ userId }): V2AnswersResponse => ({ answers: records.of(userId).get(ANSWERS) ?? {} }),
  );
  app.put(
    '/v2/onboarding/answers',
    { schema: { body: V2AnswersSchema } },
    ({ userId, body }): Done =>
      records.together(() => {
        records.of(userId).put(ANSWERS, body);
        acceptPlan(context, userId, body);
        return {};
      }),
  );

  // Reading a physique from a photo takes a model that isn't here, so no photo is kept either.
  app.get('/v2/onboarding/physique', (): Done => ({}));
  app.post('/v2/onboarding/physique', { ...withPhotos, schema: { body: PhysiqueUploadSchema } }, (): Done => {
    throw new Refusal(501, "This backend can't read photos.");
  });
  app.post(
    '/v2/onboarding/physique/decision',
    { schema: { body: z.object({ decision: z.enum(['apply', 'keep']) }) } },
    (): Done => {
      throw new Refusal(409, "There's no photo to decide about.");
    },
  );
};
