import type { ReactNode } from 'react';
import { Modal } from 'react-native';

export type OverlayProps = {
  /** What the layer is to a screen reader. */
  role?: 'dialog' | 'alertdialog';
  label?: string;
  /** Escape, or the system's back request. */
  onRequestClose: () => void;
  children: ReactNode;
};

/** A transparent layer over everything, open as long as it is mounted. It brings no look of its own. */
export function Overlay({ onRequestClose, children }: OverlayProps) {
  return (
    <Modal
      transparent
      visible
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onRequestClose}
    >
      {children}
    </Modal>
  );
}
