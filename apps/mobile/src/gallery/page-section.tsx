/*
 * Tries out the page around a section: its header icons, its footer, scrolling to a part and
 * holding the scroll still.
 */
import { useRef } from 'react';
import type { View } from 'react-native';

import { Btn, Card, Group, type PageProps, Row, T, useHoldInProgress, useRevealInPage } from '@/ui';

/**
 * Goes to the page through the list of sections, since a section is rendered inside the page and
 * can't pass it props.
 */
export const page: PageProps = {
  icons: [
    { icon: 'users', label: 'Friends', badge: 12, onPress: () => {} },
    { icon: 'gear', label: 'Settings', onPress: () => {} },
  ],
  footer: <Btn label="A footer over its backdrop" />,
  footerBackdrop: true,
};

export function PageSection() {
  const last = useRef<View>(null);
  const reveal = useRevealInPage();
  // Read from a shared store and written back to it by the toggle, not kept in local state.
  const holding = useHoldInProgress((state) => state.holding);
  return (
    <>
      <Group>
        <Row icon="arrowDown" label="Bring the card into sight" onPress={() => reveal(last.current)} />
        <Row
          icon="lock"
          label="Hold the page still"
          sub="As while a press-and-hold control is held"
          toggle={{ value: holding, onChange: (next) => useHoldInProgress.setState({ holding: next }) }}
        />
      </Group>
      {Array.from({ length: 9 }, (_, line) => (
        <Card key={line} ref={line === 8 ? last : undefined}>
          <T muted>{line === 8 ? 'The card, in sight' : 'The body scrolls under the footer'}</T>
        </Card>
      ))}
    </>
  );
}
