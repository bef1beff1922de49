import type { ComponentType, ReactNode } from 'react';

/** The other side of the Food tab, once there is one. `top` is the switch between the two. */
export const MealPrepHome: ComponentType<{ top: ReactNode }> | undefined = undefined;
