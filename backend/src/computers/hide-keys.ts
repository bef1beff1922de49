import type { App } from '../http/app';

/** Stands for the Block's id where a computer reads the settings: it sees that there is a Block, not which. */
const SOME_BLOCK = 'paired';

interface Answer {
  settings?: { tagId?: string };
  channel?: { pushTokens?: string[] };
}

/**
 * Whoever knows the Block's id can end a lock that waits for the Block, without having it at hand. Whoever knows a
 * phone's push token can sign in with it, also after the computer was unlinked.
 */
export function hideKeysFromComputers(app: App) {
  app.addHook('preSerialization', async ({ link }, _reply, payload) => {
    const answer = payload as Answer | null;
    if (!link || !(answer?.settings?.tagId || answer?.channel)) return payload;
    const { settings, channel } = answer;
    return {
      ...answer,
      ...(settings?.tagId && { settings: { ...settings, tagId: SOME_BLOCK } }),
      ...(channel && { channel: { ...channel, pushTokens: [] } }),
    };
  });
}
