/**
 * Reacts to `storage` events, which the browser doesn't send to the tab that wrote.
 */
export const onOtherTabs = (key: string, run: () => void) =>
  addEventListener('storage', (event) => {
    if (event.key === key) run();
  });

export const followOtherTabs = (...keys: string[]) => {
  for (const key of keys) onOtherTabs(key, () => location.replace('/'));
};
