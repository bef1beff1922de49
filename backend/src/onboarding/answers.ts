import { V2_ONB_DOC, V2AnswersSchema } from '@brovik/shared';
import { kind } from '../store/records';

/** What a new user answered. */
export const ANSWERS = kind(V2_ONB_DOC.answers, V2AnswersSchema);
