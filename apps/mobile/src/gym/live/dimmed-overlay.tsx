/*
 * Puts a darkened backdrop behind the given content, and ends a press on it and the overlay's own
 * close request in the same callback.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { light } from '@/ui';
import { enter } from '@/ui/entrance';
import { MovingView } from '@/ui/moving';
import { Overlay } from '@/ui/overlay/overlay';

export interface DimmedOverlayProps {
  label: string;
  /** A press beside it, or the system's back request. */
  onClose: () => void;
  /**
   * Comes after the backdrop and so lies above it: a press that lands on the content doesn't reach
   * the backdrop.
   */
  children: ReactNode;
}

/** A layer over the darkened page. */
export const DimmedOverlay = ({ label, onClose, children }: DimmedOverlayProps) => (
  <Overlay label={label} onRequestClose={onClose}>
    <MovingView
      aria-hidden
      onStartShouldSetResponder={() => true}
      onResponderRelease={onClose}
      style={styles.dim}
    />
    {children}
  </Overlay>
);

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: light.dim, ...enter({ opacity: 0 }) },
});
