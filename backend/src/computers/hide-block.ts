import type { App } from '../http/app';

/** Stands for the Block's id where a computer reads the settings: it sees that there is a Block, not which. */
const SOME_BLOCK = 'paired';

interface WithSettings {
  settings?: { tagId?: string };
}

/** Whoever knows the Block's id can end a lock that waits for the Block, without having it at hand. */
export function hideBlockFromComputers(app: App) {
  app.addHook('preSerialization', async ({ link }, _reply, payload) => {
    const { settings } = (payload ?? {}) as WithSettings;
    if (!link || !settings?.tagId) return payload;
    return { ...(payload as WithSettings), settings: { ...settings, tagId: SOME_BLOCK } };
  });
}
