/** The page itself begins the splash, while the app's code is on its way. */
export function splashOnShowMs() {
  const [paint] = performance.getEntriesByName('first-contentful-paint');
  return paint ? performance.now() - paint.startTime : 0;
}
