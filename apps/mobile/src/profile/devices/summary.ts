import type { HealthLink, YouSummary } from '@brovik/shared';

import { youApi } from '@/api/you';
import { createFor } from '@/store';

/** What the backend last told of the account's devices; what it can't be asked for stays as it was. */
export const useSummary = createFor<{ summary?: YouSummary }>('account', () => ({}));

export async function readSummary() {
  const summary = await youApi.summary().catch(() => undefined);
  if (summary) useSummary.setState({ summary });
}

/** Takes over the record that an import answers. */
export function noteHealth(health: HealthLink) {
  const { summary } = useSummary.getState();
  if (summary) useSummary.setState({ summary: { ...summary, health } });
}
