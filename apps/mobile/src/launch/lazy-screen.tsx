import { type ComponentType, lazy, Suspense } from 'react';

import { LoadError, Page } from '@/ui';

import { restart } from './restart';

/**
 * A route's screen. It comes with all screens of its feature when the first of them is opened, so that the
 * app's first load carries only what its first screen needs.
 */
export function lazyScreen<Name extends string>(
  feature: () => Promise<Record<Name, ComponentType>>,
  name: Name,
) {
  const Screen = lazy(async (): Promise<{ default: ComponentType }> => {
    try {
      return { default: (await feature())[name] };
    } catch (error) {
      console.warn(`[launch] ${name} failed to load:`, error);
      return { default: NotLoaded };
    }
  });
  return () => (
    <Suspense>
      <Screen />
    </Suspense>
  );
}

const NotLoaded = () => (
  <Page>
    <LoadError what="this screen" onRetry={restart} />
  </Page>
);
