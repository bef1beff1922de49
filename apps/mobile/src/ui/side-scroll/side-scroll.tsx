import { type Ref, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { useMouseDrag } from './mouse-drag';

export interface SideScrollProps extends Omit<ScrollViewProps, 'horizontal'> {
  ref?: Ref<ScrollView>;
}

/** A line that scrolls sideways by finger, wheel or a dragging mouse, without a scroll bar. */
export function SideScroll({ ref, ...rest }: SideScrollProps) {
  const scroller = useRef<ScrollView>(null);
  useMouseDrag(scroller);
  return (
    <ScrollView
      {...rest}
      ref={(node) => {
        scroller.current = node;
        if (typeof ref === 'function') return ref(node);
        if (ref) ref.current = node;
      }}
      // A sheet of the web build would follow the drag.
      dataSet={{ vaulNoDrag: '' }}
      horizontal
      showsHorizontalScrollIndicator={false}
    />
  );
}
