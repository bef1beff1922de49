import { View } from 'react-native';

import { Card, T } from '@/ui';

import { PLAN_SOURCES } from './citations';
import { AllSourcesLink, SourceLink } from './source-links';

/** The card under a new user's plan that names what it rests on. */
export const PlanSources = () => (
  <Card level={2} style={{ gap: 8 }}>
    <T v="h3" role="heading" aria-level={2}>
      Sources
    </T>
    <T v="cap" muted>
      Your calorie, protein, workout and heart rate numbers are based on these sources, among other
      peer-reviewed studies. They are general fitness information, not medical advice.
    </T>
    <View>
      {PLAN_SOURCES.map((source) => (
        <SourceLink key={source.label} {...source} />
      ))}
    </View>
    <AllSourcesLink />
  </Card>
);
