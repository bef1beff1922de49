/*
 * Places an empty div at the list's end and has `whenNear` watch it from the first mount on.
 */
import { useEffect, useRef } from 'react';

import type { ListEndProps } from './list-end';
import { whenNear } from './when-near';

export function ListEnd({ onNear }: ListEndProps) {
  const end = useRef<HTMLDivElement>(null);
  // Runs once per mount, so the first `onNear` is the one kept. What `whenNear` returns serves as
  // the effect's cleanup.
  useEffect(() => (end.current ? whenNear(end.current, onNear) : undefined), []);
  return <div ref={end} />;
}
