import type { ReactNode } from 'react';

// A browser makes its own room for a keyboard on the screen.
export const KeyboardRoom = ({ children }: { children: ReactNode }) => children;

export const useFieldAboveFooter = (..._args: unknown[]) => {};
