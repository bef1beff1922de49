import type { V2Answers } from '@brovik/shared';

import { put } from './calls';

export const onboardingApi = {
  putAnswers: (answers: V2Answers) => put('/v2/onboarding/answers', answers),
};
