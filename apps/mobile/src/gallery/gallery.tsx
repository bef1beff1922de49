/*
 * Picks one section by the name in the address and shows it under a row of chips, one for each
 * section.
 */
import { router, useLocalSearchParams } from 'expo-router';

import { Chip, Chips, Page } from '@/ui';

import { sections } from './sections';

/** The kit's parts in their states, a section at a time: "/gallery?section=Controls". */
export default function Gallery() {
  const { section: wanted } = useLocalSearchParams<{ section?: string }>();
  // An unknown or absent name falls back to the first section, so "?section=Nope" shows Text. A
  // press on a chip only changes the address, and the new section follows from that.
  const section = sections.find(({ name }) => name === wanted) ?? sections[0];
  return (
    <Page title="Gallery" {...section.page}>
      <Chips>
        {sections.map(({ name }) => (
          <Chip
            key={name}
            small
            label={name}
            on={name === section.name}
            onPress={() => router.setParams({ section: name })}
          />
        ))}
      </Chips>
      <section.Section />
    </Page>
  );
}
