import { useEffect } from 'react';

import { createFor, type Owner, sameSession, storedTextFor } from '@/store';

/** One of several words that the device remembers; the first one until it is known, or when none was chosen. */
export function keptChoice<Word extends string>(
  owner: Owner,
  key: string,
  words: readonly [Word, ...Word[]],
) {
  const stored = storedTextFor(owner, key);
  const store = createFor<{ value: Word; loaded: boolean }>(owner, () => ({
    value: words[0],
    loaded: false,
  }));

  async function load() {
    const still = sameSession();
    const saved = await stored.read();
    // Who chose one while this was read keeps it.
    if (!still() || store.getState().loaded) return;
    store.setState({ value: words.find((word) => word === saved) ?? words[0], loaded: true });
  }

  return {
    load,
    get: () => store.getState().value,
    set(value: Word) {
      store.setState({ value, loaded: true });
      void stored.write(value);
    },
    use() {
      const state = store();
      useEffect(() => {
        if (!state.loaded) void load();
      }, [state.loaded]);
      return state;
    },
  };
}
