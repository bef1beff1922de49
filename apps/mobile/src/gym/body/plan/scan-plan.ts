import {
  type BodyScan,
  type DayDate,
  type GymProgramState,
  type PlanOptions,
  PlanOptionsSchema,
  planFromScan,
  type WorkoutTemplate,
} from '@brovik/shared';

import { useGymData } from '@/gym/data';
import { createFor } from '@/store';

/** The plan on screen. */
export interface ScanPlanDraft {
  scanId: string;
  /** The scan's day. */
  date: DayDate;
  days: WorkoutTemplate[];
  targets: NonNullable<GymProgramState['targets']>;
  options: PlanOptions;
  /** Unknown for a plan that was opened. */
  fullDose?: boolean;
  /** It is the user's program already, and changes with it. */
  active: boolean;
}

type ScanPlanStore = {
  draft?: ScanPlanDraft;
  /** Makes a new plan. */
  build: (scan: BodyScan, options: Partial<PlanOptions>) => void;
  /** Shows the plan that the user follows. */
  open: (program: GymProgramState) => void;
  /** Puts another lift in a lift's place; sets and reps stay. */
  swap: (day: number, lift: number, exerciseId: string) => void;
};

/** The plan that is being looked at. It becomes the program once the user starts it. */
export const useScanPlan = createFor<ScanPlanStore>('account', (set, get) => ({
  build: (scan, options) =>
    set({ draft: { scanId: scan.id, date: scan.date, ...planFromScan(scan, options), active: false } }),

  open: ({ madeFrom, customDays = [], targets = {}, planOptions }) => {
    if (!madeFrom) return;
    const options = planOptions ?? PlanOptionsSchema.parse({});
    set({ draft: { ...madeFrom, days: customDays, targets, options, active: true } });
  },

  swap: (day, lift, exerciseId) => {
    const { draft } = get();
    if (!draft) return;
    const days = draft.days.map((template, at) =>
      at === day
        ? {
            ...template,
            exercises: template.exercises.map((te, place) => (place === lift ? { ...te, exerciseId } : te)),
          }
        : template,
    );
    set({ draft: { ...draft, days } });
    const { program, setProgram } = useGymData.getState();
    if (draft.active && program?.madeFrom?.scanId === draft.scanId) {
      void setProgram({ ...program, customDays: days });
    }
  },
}));
