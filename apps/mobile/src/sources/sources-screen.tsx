import { useLocalSearchParams } from 'expo-router';
import { View } from 'react-native';

import { Card, Page, T } from '@/ui';

import { topicOf } from './citations';
import { AllSourcesLink, SourceSections } from './source-links';

/** Explains how the app computes its health numbers, and on which studies they rest. */
export function SourcesScreen() {
  const { title, sections } = topicOf(useLocalSearchParams<{ topic?: string }>().topic);
  return (
    <Page title={title}>
      <Card>
        <SourceSections sections={sections} />
      </Card>
      <View style={{ gap: 6, paddingHorizontal: 16 }}>
        <AllSourcesLink />
        <T v="cap" muted>
          General fitness information, not medical advice.
        </T>
      </View>
    </Page>
  );
}
