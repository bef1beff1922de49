import {
  type CSSProperties,
  type PointerEvent,
  type ReactNode,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';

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

/** Above every sheet, which would cover it, and in an open dialog, which lets nothing outside be pressed. */
function Top({ children }: { children: ReactNode }) {
  const ref = useRef<HTMLDivElement>(null);
  const [place] = useState(() => [...document.querySelectorAll('dialog[open]')].at(-1) ?? document.body);
  useLayoutEffect(() => ref.current?.showPopover?.(), []);
  return createPortal(
    <div ref={ref} popover="manual" style={fill} onPointerDown={stop}>
      {children}
    </div>,
    place,
  );
}

/** A sheet would take a press on the toast for one outside of it, and close. */
const stop = (event: PointerEvent) => event.nativeEvent.stopPropagation();
