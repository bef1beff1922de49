export const SPEC = 'page:spec';
export const CALL = 'page:call';
export const PUSH = 'page:push';

/** What the preload script puts into its page. */
export interface PageSpec {
  bridge?: { name: string; methods: string[]; pushes: string[] };
  global?: { name: string; value: Record<string, string> };
}
