/** Whether the app itself goes back: of the browsers only Chromium tells that from the user's Back. */
let appGoes = false;
const go = window.history.go.bind(window.history);
window.history.go = (steps) => {
  appGoes = true;
  go(steps);
};
window.addEventListener('popstate', () => {
  appGoes = false;
});

/** Calls `run` when the user goes back or forward. Where the browser lets it, `preventDefault` keeps the page. */
export function onBrowserBack(run: (event: Event) => void): () => void {
  const end = new AbortController();
  // In the capture phase, before `appGoes` is taken back.
  const options = { signal: end.signal, capture: true };
  const onMove = (event: Event) => appGoes || run(event);
  if (window.navigation)
    window.navigation.addEventListener(
      'navigate',
      (event) => event.navigationType === 'traverse' && onMove(event),
      options,
    );
  else window.addEventListener('popstate', onMove, options);
  return () => end.abort();
}
