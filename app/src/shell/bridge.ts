import type { PageBridge } from './shell';

/** What a page script needs to know to build the page's object. */
export const outlineOfBridge = ({ name, methods, pushes }: PageBridge) => ({
  name,
  methods: Object.keys(methods),
  pushes,
});

/** Answers a page's request; only the bridge's own methods can be called. */
export function answer(bridge: PageBridge | undefined, method: string, args: unknown[]): unknown {
  const methods = bridge?.methods ?? {};
  if (!Object.hasOwn(methods, method)) throw new Error(`No method ${method}.`);
  return (methods[method] as (...args: unknown[]) => unknown)(...args);
}
