// What the page under the app needs: the ways of the mouse and keyboard, and the font (bundling/page-head.js names it).

import '@fontsource-variable/inter/files/inter-latin-ext-wght-normal.woff2';
import '@fontsource-variable/inter/files/inter-latin-opsz-normal.woff2';

// Before the app first goes back: the first dialog would take that for the user's Back.
import './overlay/browser-back';
import { pressOnce } from './press-once';
import './web-page.css';

// Safari has none.
window.requestIdleCallback ??= (run) =>
  window.setTimeout(run, 0, { didTimeout: false, timeRemaining: () => 0 } satisfies IdleDeadline);
window.cancelIdleCallback ??= window.clearTimeout;

pressOnce(window);

// Until a key is pressed nobody needs to see the focus that a page or a sheet sets when it opens.
// Captured: a text field keeps its keys to itself.
window.addEventListener('keydown', () => document.documentElement.setAttribute('data-keyboard', ''), {
  once: true,
  capture: true,
});

// React Native's web takes a space for buttons alone; a page scrolls by it.
window.addEventListener('keydown', (event) => {
  const { key, repeat, target } = event;
  if (key !== ' ' || !(target instanceof HTMLElement)) return;
  if (!target.matches('[role="checkbox"], [role="radio"], [role="switch"], [role="tab"]')) return;
  event.preventDefault();
  if (!repeat) target.click();
});

// And it leaves the Enter on a link to the browser, which follows only those with an address. What can be held is
// pressed when the key is let go.
let enteredAt: EventTarget | null = null;
window.addEventListener(
  'keydown',
  ({ key, target }) => {
    enteredAt = key === 'Enter' ? target : null;
  },
  { capture: true },
);
window.addEventListener('keyup', ({ key, target }) => {
  if (key !== 'Enter' || target !== enteredAt || !(target instanceof HTMLElement)) return;
  if (target.matches('[role="link"]:not(a), [data-hold]')) target.click();
});
