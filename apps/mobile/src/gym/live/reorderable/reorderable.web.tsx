/*
 * Shows the items in normal page flow and leaves the dragging to `dragToReorder`, which works on
 * the list's DOM element. That drag is made once, on mount, and reads the current props through a
 * getter. It is told after each later render that the items have been placed.
 */
import { useEffect, useLayoutEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { SideScroll } from '@/ui';

import { type DragOptions, dragToReorder } from './drag-to-reorder';
import type { ReorderableProps } from './reorderable-props';

/** A list whose items are held and dragged to another place. */
export function Reorderable({
  items,
  horizontal = false,
  gap = 8,
  pad = 0,
  holdMs = 300,
  onMove,
  shown,
  trailing,
  label,
}: ReorderableProps) {
  const list = useRef<View>(null);
  const scroller = useRef<ScrollView>(null);
  // The `null` is never read: the line below fills it during each render, before any effect runs.
  const options = useRef<DragOptions>(null as never);
  // A strip's inset lies outside its list.
  options.current = { horizontal, gap, pad: horizontal ? 0 : pad, holdMs, onMove };
  const drag = useRef<ReturnType<typeof dragToReorder>>(undefined);

  // Has no dependencies, so it runs after every render. On the first one there is no drag yet, and
  // the effect below calls `placed` itself.
  useLayoutEffect(() => drag.current?.placed());
  useEffect(() => {
    const made = dragToReorder(
      list.current as unknown as HTMLElement,
      scroller.current?.getScrollableNode(),
      () => options.current,
    );
    made.placed();
    drag.current = made;
    return made.end;
  }, []);

  // Must stay after the effect that makes the drag: effects run in order, so an item `shown` from
  // the start finds it there.
  useEffect(() => {
    if (shown !== undefined) drag.current?.scrollTo(shown);
  }, [shown]);

  const body = (
    <View
      ref={list}
      role="list"
      aria-label={label}
      style={[horizontal ? styles.row : styles.list, { gap }, !horizontal && { paddingTop: pad }]}
    >
      {items.map(({ key, node }) => (
        <View key={key} role="listitem" dataSet={{ reorderKey: key }}>
          {node}
        </View>
      ))}
    </View>
  );
  if (!horizontal) return body;
  return (
    <SideScroll ref={scroller} reach={pad} contentContainerStyle={[styles.row, { gap }]}>
      {body}
      {trailing}
    </SideScroll>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  list: { alignItems: 'stretch' },
});
