/*
 * Checks that a popstate after the app's own `history.go` doesn't reach the callback, and that one
 * without it does.
 */
import { expect, test, vi } from 'vitest';

import { onBrowserBack } from './browser-back';

test("the user's Back is told from the app's own, also where the browser doesn't", () => {
  const back = vi.fn();
  const ignore = onBrowserBack(back);
  const arrive = () => window.dispatchEvent(new PopStateEvent('popstate'));
  window.history.go(-1);
  arrive();
  expect(back).not.toHaveBeenCalled();
  // The arrival before this one has reset the flag that `go` set.
  arrive();
  expect(back).toHaveBeenCalledOnce();
  ignore();
  arrive();
  expect(back).toHaveBeenCalledOnce();
});
