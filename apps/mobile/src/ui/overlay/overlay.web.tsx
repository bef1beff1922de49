import { type CSSProperties, type RefObject, type SyntheticEvent, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';

import { onBrowserBack } from './browser-back';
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

/** The open layers, the topmost last. */
const layers: HTMLDialogElement[] = [];

// A native modal dialog: the browser draws it above every sheet, makes the rest of the page inert and gives
// the focus back when it closes.
export function Overlay({ role = 'dialog', label, onRequestClose, children }: OverlayProps) {
  const close = useRef(onRequestClose);
  useLayoutEffect(() => {
    close.current = onRequestClose;
  });

  return createPortal(
    <dialog
      role={role}
      aria-modal
      aria-label={label}
      style={fill}
      onCancel={(event) => {
        event.preventDefault();
        onRequestClose();
      }}
      // A sheet below would take a press in here for a press outside of it, and close.
      onPointerDown={stop}
    >
      <Opener close={close} />
      {children}
    </dialog>,
    document.body,
  );
}

/** Opens the dialog around it. It comes first in there: a field with autofocus gets the focus only in an open one. */
function Opener({ close }: { close: RefObject<() => void> }) {
  const place = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    const dialog = place.current?.closest('dialog');
    if (!dialog) return;
    const onKeyDown = (event: KeyboardEvent) => {
      if (layers.at(-1) !== dialog || event.key !== 'Escape') return;
      event.preventDefault();
      event.stopImmediatePropagation();
      close.current();
    };
    // The browser's Back closes the layer, not the page below it.
    const ignoreBack = onBrowserBack((event) => {
      if (layers.at(-1) !== dialog) return;
      event.preventDefault();
      close.current();
    });
    // Before everything else on the page: a sheet below would take the Escape for its own.
    window.addEventListener('keydown', onKeyDown, { capture: true });
    layers.push(dialog);
    dialog.showModal();
    // Not on the first button: a stray Enter must not choose.
    dialog.focus();
    return () => {
      window.removeEventListener('keydown', onKeyDown, { capture: true });
      ignoreBack();
      layers.splice(layers.indexOf(dialog), 1);
      dialog.close();
      // React removes the dialog just now, and misses that a field has the focus back.
      queueMicrotask(() => {
        document.querySelector(':focus')?.dispatchEvent(new FocusEvent('focusin', { bubbles: true }));
      });
    };
  }, [close]);
  return <span ref={place} hidden />;
}

const stop = (event: SyntheticEvent) => event.nativeEvent.stopPropagation();
