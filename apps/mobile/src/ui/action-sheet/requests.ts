import { create } from 'zustand';

import { dur } from '../motion';

export type ActionSheetOption = {
  label: string;
  destructive?: boolean;
  disabled?: boolean;
  onPress?: () => void;
};

export type ActionSheetRequest = {
  title?: string;
  message?: string;
  options: ActionSheetOption[];
  /** "Cancel" by default. */
  cancelLabel?: string;
  /** Runs after the sheet has closed, however the user cancelled. */
  onCancel?: () => void;
  /** Marks confirmations and error notes. The sheet shows them like any other request. */
  iosAlert?: boolean;
};

type Sheet = {
  /** Counts the requests, so that each is drawn anew. */
  serial: number;
  /** The request on screen: it stays until the sheet has left it. */
  shown?: ActionSheetRequest;
  open: boolean;
};

export const useActionSheet = create<Sheet>(() => ({ serial: 0, open: false }));

let pending: (() => void) | undefined;
let closing: ReturnType<typeof setTimeout> | undefined;

/** Slides up a list of choices. A request that was open before is dropped. */
export function showActionSheet(request: ActionSheetRequest) {
  clearTimeout(closing);
  useActionSheet.setState(({ serial }) => ({ serial: serial + 1, shown: request, open: true }));
  runPending();
}

/** Closes the sheet, then runs the action. Only the first of several quick presses counts. */
export function choose(action?: () => void) {
  if (!useActionSheet.getState().open) return;
  pending = action;
  useActionSheet.setState({ open: false });
  closing = setTimeout(() => {
    useActionSheet.setState({ shown: undefined });
    runPending();
  }, dur.fade);
}

function runPending() {
  const action = pending;
  pending = undefined;
  action?.();
}
