import type { ReactNode } from 'react';

// Every scroll would take the focus from the field, also the one that brings it into sight.
export const dismissMode = 'none';

// A browser makes its own room for a keyboard on the screen.
export const KeyboardRoom = ({ children }: { children: ReactNode }) => children;

export const useFieldAboveFooter = (..._args: unknown[]) => {};
