import { type CSSProperties, type PointerEvent, type ReactNode, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';

import { openDialog } from '../overlay/open-dialog';
import { setBeforeToast, showFocus } from '../page/keep-focus';
import type * as phone from './toast-layer';

const fill: CSSProperties = {
  position: 'fixed',
  inset: 0,
  width: '100%',
  height: '100%',
  margin: 0,
  padding: 0,
  border: 0,
  background: 'transparent',
  overflow: 'hidden',
  pointerEvents: 'none',
};

export const ToastLayer: typeof phone.ToastLayer = ({ open, children }) => open && <Top>{children}</Top>;

/**
 * Above every sheet, which would cover it, and in an open dialog, which lets nothing outside be pressed. Which one is
 * open shows once all is drawn: the choice that closes a dialog may be what shows the toast.
 */
function Top({ children }: { children: ReactNode }) {
  const [place, setPlace] = useState<Element>();
  useLayoutEffect(() => {
    const settle = () => setPlace(openDialog() ?? document.body);
    if (!place) return settle();
    // Its dialog would take it along.
    place.addEventListener('close', settle);
    return () => place.removeEventListener('close', settle);
  }, [place]);
  if (!place) return null;
  return createPortal(
    <div ref={raise} popover="manual" style={fill} onPointerDown={stop}>
      {children}
    </div>,
    place,
  );
}

/** From where the keyboard is, Tab leads to the toast's button next, which stands at the page's end. */
function raise(layer: HTMLDivElement) {
  let from: HTMLElement | undefined;
  const show = () => {
    const at = document.activeElement;
    from = at instanceof HTMLElement && at !== document.body ? at : undefined;
    layer.showPopover?.({ source: from });
    setBeforeToast(from);
  };
  // What was pressed may be gone since, and the keyboard have gone on next to it.
  const onKey = ({ key }: KeyboardEvent) => {
    if (key !== 'Tab' || from?.checkVisibility() || layer.contains(document.activeElement)) return;
    layer.hidePopover?.();
    show();
  };
  show();
  showFocus();
  window.addEventListener('keydown', onKey, true);
  return () => window.removeEventListener('keydown', onKey, true);
}

/** A sheet would take the focus back from what is outside of it. */
const leave = (event: FocusEvent) => {
  const isToast = (at: EventTarget | null) => at instanceof Element && at.closest('[popover]') !== null;
  if (isToast(event.target) || isToast(event.relatedTarget)) event.stopPropagation();
};
for (const change of ['focusin', 'focusout'] as const)
  document.documentElement.addEventListener(change, leave);

/** A sheet would take a press on the toast for one outside of it, and close. */
const stop = (event: PointerEvent) => event.nativeEvent.stopPropagation();
