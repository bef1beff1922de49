import { useEffect, useState } from 'react';
import { create } from 'zustand';

/**
 * For what one of several mounted hosts draws: the one mounted last. On an iPhone a full-screen modal covers everything
 * that the screens below it draw, and nothing of theirs can open over it.
 */
export function makeTopHost(): () => boolean {
  const useHosts = create<{ hosts: symbol[] }>(() => ({ hosts: [] }));
  return function useIsTopHost() {
    const [host] = useState(() => Symbol());
    useEffect(() => {
      useHosts.setState(({ hosts }) => ({ hosts: [...hosts, host] }));
      return () => useHosts.setState(({ hosts }) => ({ hosts: hosts.filter((other) => other !== host) }));
    }, [host]);
    return useHosts(({ hosts }) => hosts.at(-1) === host);
  };
}
