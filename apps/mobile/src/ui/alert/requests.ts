import { create } from 'zustand';

export type AlertButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

export type AlertOptions = {
  /** Lets a press outside (or Escape, where no button cancels) close the alert. */
  cancelable?: boolean;
  /** Runs when the alert was closed without a button. */
  onDismiss?: () => void;
};

export type PromptOptions = {
  message?: string;
  /** The text to start with. */
  value?: string;
  /** Why that text was refused: it is there to be corrected. */
  wrong?: string;
  placeholder?: string;
  maxLength?: number;
  /** The button that answers with the text. */
  confirmLabel?: string;
};

export type AlertRequest = AlertOptions & {
  id: number;
  kind: 'alert';
  title: string;
  message?: string;
  buttons: AlertButton[];
};

export type PromptRequest = PromptOptions & {
  id: number;
  kind: 'prompt';
  title: string;
  answer: (text: string | null) => void;
};

export type DialogRequest = AlertRequest | PromptRequest;

/** The open dialog first, the ones that wait for it behind. */
export const useDialogs = create<{ queue: DialogRequest[] }>(() => ({ queue: [] }));

let lastId = 0;

export const openAlert = (request: Omit<AlertRequest, 'id' | 'kind'>) =>
  enqueue({ ...request, kind: 'alert', id: ++lastId });

export const openPrompt = (title: string, options: PromptOptions = {}) =>
  new Promise<string | null>((answer) => {
    enqueue({ ...options, title, answer, kind: 'prompt', id: ++lastId });
  });

/** Closes a dialog, then runs what the user chose. A dialog that is gone already answers nothing again. */
export function settleDialog(id: number, action?: () => void) {
  if (!useDialogs.getState().queue.some((request) => request.id === id)) return;
  useDialogs.setState(({ queue }) => ({ queue: queue.filter((request) => request.id !== id) }));
  action?.();
}

const enqueue = (request: DialogRequest) =>
  useDialogs.setState(({ queue }) => ({ queue: [...queue, request] }));
