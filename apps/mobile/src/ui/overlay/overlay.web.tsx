import { type CSSProperties, type KeyboardEvent, type SyntheticEvent, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';

import type { OverlayProps } from './overlay';

const fill: CSSProperties = {
  position: 'fixed',
  inset: 0,
  width: '100%',
  height: '100%',
  maxWidth: 'none',
  maxHeight: 'none',
  margin: 0,
  padding: 0,
  border: 0,
  outline: 'none',
  background: 'transparent',
  display: 'flex',
  flexDirection: 'column',
  overflow: 'hidden',
  // An open sheet turns the pointer off for the whole page.
  pointerEvents: 'auto',
};

const focusable =
  'button:not([disabled]), input, textarea, a[href], [tabindex="0"]:not([aria-disabled="true"])';

// A native modal dialog: the browser draws it above every sheet, makes the rest of the page inert and gives
// the focus back when it closes.
export function Overlay({ role = 'dialog', label, onRequestClose, children }: OverlayProps) {
  const ref = useRef<HTMLDialogElement>(null);

  useLayoutEffect(() => {
    const dialog = ref.current;
    dialog?.showModal();
    return () => dialog?.close();
  }, []);

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Escape') {
      event.preventDefault();
      event.stopPropagation();
      onRequestClose();
    } else if (event.key === 'Tab') {
      keepFocus(event, ref.current);
    }
  };

  return createPortal(
    <dialog
      ref={ref}
      role={role}
      aria-modal
      aria-label={label}
      style={fill}
      // Captured: a text field keeps its key events to itself.
      onKeyDownCapture={onKeyDown}
      onCancel={(event) => {
        event.preventDefault();
        onRequestClose();
      }}
      // A sheet below would take a press in here for a press outside of it, and close.
      onPointerDown={stop}
    >
      {children}
    </dialog>,
    document.body,
  );
}

const stop = (event: SyntheticEvent) => event.nativeEvent.stopPropagation();

/** Tab goes round inside the dialog instead of leaving for the browser's own controls. */
function keepFocus(event: KeyboardEvent, dialog: HTMLElement | null) {
  const stops = [...(dialog?.querySelectorAll<HTMLElement>(focusable) ?? [])];
  const [first, last] = [stops[0], stops.at(-1)];
  const from = event.shiftKey ? first : last;
  if (document.activeElement !== from && dialog !== document.activeElement) return;
  event.preventDefault();
  (event.shiftKey ? last : first)?.focus();
}
