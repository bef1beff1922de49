/** The store without any screen, for a page that a test drives. */
import { lockApi } from '../src/api/lock';
import { sessionToken } from '../src/api/req';
import { useStore } from '../src/store';
import { changeLock } from '../src/store/untold-lock';

const controls = {
  ...lockApi,
  title: (title: string) => changeLock(() => lockApi.title(title)),
  pause: () => changeLock(lockApi.pause),
  resume: () => changeLock(lockApi.resume),
};

const page = {
  token: sessionToken,
  state: () => JSON.parse(JSON.stringify(useStore.getState())),
  run: (name: string, values: unknown[]) => {
    const actions = { ...controls, ...useStore.getState() } as Record<string, unknown>;
    const action = actions[name];
    if (!(action instanceof Function)) throw new Error(`The store has no action ${name}.`);
    return action(...values);
  },
};

Object.assign(globalThis, { page });
