/*
 * Holds the browser's Back for a page as long as a callback is given.
 */
import { useEffect, useEffectEvent } from 'react';

import { onBrowserBack } from '../overlay/browser-back';
import type * as Phone from './use-browser-back';

export const useBrowserBack: typeof Phone.useBrowserBack = (run) => {
  const onBack = useEffectEvent((event: Event) => {
    // What lies over the page closes first.
    if (document.querySelector('dialog[open]')) return;
    event.preventDefault();
    run?.();
  });
  // The effect depends on this boolean alone, so a new `run` on each render doesn't register
  // again.
  const keeps = run !== undefined;
  useEffect(() => (keeps ? onBrowserBack(onBack) : undefined), [keeps]);
};
