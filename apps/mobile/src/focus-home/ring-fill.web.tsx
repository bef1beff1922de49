import { createElement } from 'react';

import type { RingFillProps } from './ring-fill';

/** The part of the ring that a hold has filled. */
export const RingFill = ({ path, length, full, duration, delay, ...line }: RingFillProps) =>
  createElement('path', {
    ...line,
    d: path,
    strokeDasharray: length,
    style: {
      strokeDashoffset: full ? 0 : length,
      // A round end shows even on a line without length.
      opacity: full ? 1 : 0,
      transition: `stroke-dashoffset ${duration}ms linear ${delay}ms, opacity 0ms ${full ? 0 : delay + duration}ms`,
    },
  });
