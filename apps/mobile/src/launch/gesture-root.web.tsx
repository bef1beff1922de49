import type { ReactNode } from 'react';

// The web's parts follow the pointer themselves: the gesture and animation libraries stay out of the first load.
export const GestureRoot = ({ children }: { children: ReactNode }) => children;
