/*
 * Draws the page's header only where the page lies inside an element marked `data-presentation`.
 * The outer view is rendered in either case, since its place in the document decides this.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PageHeader } from './header';
import { HeaderBar } from './header-bar';
import { HeaderButtons } from './header-buttons';

/** The header of a page in a modal or a sheet, where the web's stack shows none. */
export function ModalHeader({ title, right, icons, headerShown = true }: PageHeader) {
  const place = useRef<View>(null);
  const [inModal, setInModal] = useState(false);
  // A layout effect sets the state before the browser paints, so the header doesn't push the page
  // down after it was seen.
  useLayoutEffect(() => {
    const node = place.current as unknown as HTMLElement;
    setInModal(!!node.closest('[data-presentation]'));
  }, []);
  return (
    <View ref={place} style={inModal && headerShown && styles.underGrabber}>
      {inModal && headerShown && (
        <HeaderBar title={title} right={<HeaderButtons icons={icons} right={right} />} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  underGrabber: { paddingTop: 8 },
});
