import { light } from '@/ui';

import { SCORE_ZONE } from './scores';

/** What the body figure's colours say about the scores. */
export const SCORE_LEGEND = [
  { color: SCORE_ZONE.under, label: 'Under 50' },
  { color: SCORE_ZONE.mid, label: '50–69' },
  { color: SCORE_ZONE.high, label: '70+' },
  { color: light.muscle, label: 'Not visible' },
];
