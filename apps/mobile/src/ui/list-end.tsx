import { useEffect } from 'react';

export interface ListEndProps {
  /** Adds what follows. */
  onNear: () => void;
}

/** Stands below a long list that is drawn bit by bit. Give it a new key with each bit. */
export function ListEnd({ onNear }: ListEndProps) {
  // The phone doesn't tell what is near: the next bit follows when this one is drawn.
  useEffect(() => {
    onNear();
  }, []);
  return null;
}
