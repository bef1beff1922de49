// Browsers, phones and Node all have them.
declare function setTimeout(run: () => void, ms: number): unknown;
declare function clearTimeout(timer: unknown): void;

/** What the work answers, or nothing once it has taken too long. */
export function within<T>(ms: number, work: Promise<T>): Promise<T | undefined> {
  let timer: unknown;
  const late = new Promise<undefined>((give) => {
    timer = setTimeout(() => give(undefined), ms);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}
