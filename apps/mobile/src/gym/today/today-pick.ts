import { createFor } from '@/store';

type TodayPick = {
  day?: string;
  templateId?: string;
  pick: (day: string, templateId: string) => void;
};

/** The program day that the user chose to do instead. It counts on its own day only. */
export const useTodayPick = createFor<TodayPick>('account', (set) => ({
  pick: (day, templateId) => set({ day, templateId }),
}));
