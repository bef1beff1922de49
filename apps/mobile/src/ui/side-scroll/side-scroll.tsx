import { type Ref, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { useMouseDrag } from './mouse-drag';

export interface SideScrollProps extends Omit<ScrollViewProps, 'horizontal'> {
  ref?: Ref<ScrollView>;
  /** How far it reaches beyond both ends of its place, in which the line itself begins and ends. */
  reach?: number;
}

/** Room for the ring that shows the keyboard's focus, which a scroller cuts off. */
const RING = 4;

/** A line that scrolls sideways by finger, wheel or a dragging mouse, without a scroll bar. */
export function SideScroll({ ref, reach = RING, style, contentContainerStyle, ...rest }: SideScrollProps) {
  // Pages, and the ticks of a ruler, are measured by the scroller's own size.
  const snaps = rest.pagingEnabled || rest.snapToInterval !== undefined;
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
      style={[
        !snaps && {
          flexGrow: 0,
          marginVertical: -RING,
          marginHorizontal: -reach,
          scrollPaddingInline: reach,
        },
        style,
      ]}
      contentContainerStyle={[
        !snaps && { paddingVertical: RING, paddingHorizontal: reach },
        contentContainerStyle,
      ]}
      // A sheet of the web build would follow the drag.
      dataSet={{ vaulNoDrag: '' }}
      horizontal
      showsHorizontalScrollIndicator={false}
    />
  );
}
