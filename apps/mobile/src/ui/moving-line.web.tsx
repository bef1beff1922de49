import { createElement } from 'react';

import type { MovingLineProps } from './moving-line';

/** A line that draws itself along its path, and takes itself back. */
export const MovingLine = ({ path, length, full, duration, delay, ...line }: MovingLineProps) =>
  createElement('path', {
    ...line,
    d: path,
    strokeDasharray: length,
    style: {
      strokeDashoffset: full ? 0 : length,
      // A round end shows even on a line without length.
      opacity: full ? 1 : 0,
      transition: `stroke-dashoffset ${duration}ms linear ${delay}ms, opacity 0ms ${full ? delay : delay + duration}ms`,
    },
  });
