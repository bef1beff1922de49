/** The answer of a request to the browser's database. */
export const answer = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** Opens a database of the browser once, and again after the browser has closed it. */
export function makeDatabase(name: string, stores: string[]) {
  let opened: Promise<IDBDatabase> | undefined;
  const forget = () => {
    opened = undefined;
  };

  async function open() {
    const request = indexedDB.open(name, 1);
    request.onupgradeneeded = () => {
      for (const store of stores) request.result.createObjectStore(store);
    };
    const db = await answer(request);
    db.onclose = forget;
    db.onversionchange = () => {
      db.close();
      forget();
    };
    return db;
  }

  return async (store: string, mode: IDBTransactionMode) => {
    opened ??= open().catch((error) => {
      forget();
      throw error;
    });
    return (await opened).transaction(store, mode).objectStore(store);
  };
}
