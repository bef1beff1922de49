import { create } from 'zustand';

import { followScreenReader } from './screen-reader';

export type ToastRequest = {
  text: string;
  /** The button shows only with both its label and its action. */
  actionLabel?: string;
  onAction?: () => void;
};

export type Toast = ToastRequest & { id: number };

export const useToasts = create<{ current?: Toast }>(() => ({}));

let lastToast = 0;
let timer: ReturnType<typeof setTimeout> | undefined;
let screenReader = false;

followScreenReader((on) => {
  screenReader = on;
});

/** Shows a short confirmation that goes away by itself, in place of the one on screen. Its id hides it sooner. */
export function showToast(request: ToastRequest): number {
  const id = ++lastToast;
  useToasts.setState({ current: { ...request, id } });
  letToastGo(id);
  return id;
}

/** Keeps the toast while the keyboard is at its button: an Enter that came too late would press what is next. */
export const holdToast = () => clearTimeout(timer);

/** Gives the toast its time, if it is still the current one. */
export function letToastGo(id: number) {
  if (useToasts.getState().current?.id !== id) return;
  clearTimeout(timer);
  timer = setTimeout(() => hideToast(id), screenReader ? 8000 : 3500);
}

/** Hides the toast; with an id, only if that one is still the current one. */
export function hideToast(id?: number) {
  const { current } = useToasts.getState();
  if (!current || (id !== undefined && id !== current.id)) return;
  clearTimeout(timer);
  useToasts.setState({ current: undefined });
}
