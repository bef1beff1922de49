/*
 * Typed calls for the onboarding answers and the physique photo: the photo is uploaded as text in
 * a JSON body, and its decision is posted separately.
 */
import type { V2Answers, V2AnswersResponse } from '@brovik/shared';

import { get, post, put } from './calls';

export const onboardingApi = {
  getAnswers: () => get<V2AnswersResponse>('/v2/onboarding/answers'),
  putAnswers: (answers: V2Answers) => put('/v2/onboarding/answers', answers),
  physique: () => get('/v2/onboarding/physique'),
  uploadPhysique: (image: string) => post('/v2/onboarding/physique', { image }),
  decidePhysique: (decision: 'apply' | 'keep') => post('/v2/onboarding/physique/decision', { decision }),
};
