import { createContext, use, useEffect, useState } from 'react';
import { create } from 'zustand';

/** Whether a host stands in a modal or a sheet. Opened by an address, they are mounted before what lies below them. */
export const InModal = createContext(false);

/**
 * For what one of several mounted hosts draws: the one mounted last. On an iPhone a full-screen modal covers everything
 * that the screens below it draw, and nothing of theirs can open over it.
 */
export function makeTopHost(): () => boolean {
  const useHosts = create<{ hosts: symbol[] }>(() => ({ hosts: [] }));
  return function useIsTopHost() {
    const [host] = useState(() => Symbol());
    const isInModal = use(InModal);
    useEffect(() => {
      useHosts.setState(({ hosts }) => ({ hosts: isInModal ? [...hosts, host] : [host, ...hosts] }));
      return () => useHosts.setState(({ hosts }) => ({ hosts: hosts.filter((other) => other !== host) }));
    }, [host, isInModal]);
    return useHosts(({ hosts }) => hosts.at(-1) === host);
  };
}
