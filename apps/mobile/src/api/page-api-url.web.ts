/** The backend that the page names, so that one build serves every address; an empty name is the page's own origin. */
export function pageApiUrl(): string | undefined {
  const named = document.querySelector('meta[name="brovik-api-url"]')?.getAttribute('content');
  if (named === null || named === undefined) return undefined;
  return named.trim().replace(/\/+$/, '') || window.location.origin;
}
