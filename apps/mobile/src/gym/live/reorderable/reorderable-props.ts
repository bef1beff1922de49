import type { ReactNode } from 'react';

export interface ReorderableProps {
  /** In their order; a key is one item's alone. */
  items: readonly { key: string; node: ReactNode }[];
  /** A strip that scrolls sideways. */
  horizontal?: boolean;
  gap?: number;
  /** Room before the first item. A strip has it after the last one too, and reaches out by it to its container's edges. */
  pad?: number;
  /** How long an item is held before it can be dragged. */
  holdMs?: number;
  /** Called once for a drag that changed the order, with places in `items`. */
  onMove: (from: number, to: number) => void;
  /** The key of an item that a strip scrolls into sight. */
  shown?: string;
  /** After the last item of a strip; it stays there. */
  trailing?: ReactNode;
  /** Its name for screen readers. */
  label?: string;
}
