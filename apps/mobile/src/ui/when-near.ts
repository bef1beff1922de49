/** How far below the window something counts as near. */
const AHEAD = '800px';

/** Runs once the element is in the browser's window, or nearly. Answers how to stop waiting. */
export function whenNear(element: Element, run: () => void) {
  const observer = new IntersectionObserver(
    (entries) => {
      if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
      observer.disconnect();
      run();
    },
    // The second counts in what scrolls inside the window: every page does.
    { rootMargin: AHEAD, scrollMargin: AHEAD },
  );
  observer.observe(element);
  return () => observer.disconnect();
}
