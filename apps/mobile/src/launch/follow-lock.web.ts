const LOOK_MS = 3000;

/** No push reaches a page: while it is seen, it looks at the lock itself and so keeps up with other devices. */
export function followLock(read: () => Promise<void>) {
  let next: ReturnType<typeof setTimeout>;
  let isOver = false;
  async function look() {
    if (!document.hidden) await read();
    if (!isOver) next = setTimeout(look, LOOK_MS);
  }
  next = setTimeout(look, LOOK_MS);
  return () => {
    isOver = true;
    clearTimeout(next);
  };
}
