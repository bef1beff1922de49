/*
 * Holds the sections and wording of the drawn Health sheet, a list for each kind of ask. `top` is
 * a fixed number and not worked out from the text: in `connect` the second section starts 644 -
 * 441 = 203 below the first, however long the explanation gets.
 */
import type { IconName } from '@/ui';

import type { HealthAskKind } from './health-ask';

export interface SheetSection {
  title: string;
  /** On the drawn sheet. */
  top: number;
  rows: readonly { icon: IconName; label: string }[];
  explanation?: string;
  dimmed?: boolean;
}

/**
 * `as const` keeps the icon a literal that fits `IconName`; otherwise it would widen to string.
 */
const energy = { icon: 'flame', label: 'Active Energy' } as const;
const heartRate = { icon: 'heart', label: 'Heart Rate' } as const;
const workouts = { icon: 'flame', label: 'Workouts' } as const;

/** What the system's sheet will list. */
export const SECTIONS: Record<HealthAskKind, readonly SheetSection[]> = {
  connect: [
    {
      title: 'Allow “Brovik” to write',
      top: 441,
      rows: [energy, workouts],
      explanation: 'Brovik saves the lifts you log to Apple Health, with their heart rate and calories.',
    },
    { title: 'Allow “Brovik” to read', top: 644, rows: [energy, heartRate], dimmed: true },
  ],
  heartRate: [
    {
      title: 'Allow “Brovik” to read',
      top: 441,
      rows: [heartRate],
      explanation:
        'Brovik reads your heart rate while you lift, plus your workouts, steps, weight and the calories you burn (from your Apple Watch, Whoop, Oura, Garmin or anything that saves to Health), to show your training and set your food targets.',
    },
  ],
};
