import type { ReactNode } from 'react';

export interface ToastLayerProps {
  /** There is a toast. */
  open: boolean;
  children: ReactNode;
}

/** On a phone a toast is drawn where its host stands. */
export const ToastLayer = ({ children }: ToastLayerProps) => children;
