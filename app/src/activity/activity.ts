import { writeFile } from 'node:fs/promises';
import type { Companion } from '../companion';
import type { Actions } from '../pages/tarnwick';

/** A report takes a moment to make. */
const REPORT_MS = 30_000;

/** A query of the days that are given; nothing without one. */
function query(days: Record<string, string | undefined>) {
  const given = Object.entries(days).filter((day): day is [string, string] => !!day[1]);
  return given.length ? `?${new URLSearchParams(given)}` : '';
}

/** The account's activity as the dashboard shows it, and its export to a file. */
export function setupActivity(app: Companion) {
  const { shell, store } = app;
  const { apiAuthed, fetchAuthed } = app.requests;

  async function exportReport(format: string, from?: string, to?: string) {
    if (!store.load().token) return { ok: false as const, error: 'not linked' };
    const extension = format === 'pdf' ? 'pdf' : 'csv';
    try {
      const answer = await fetchAuthed(`/activity/export.${extension}${query({ from, to })}`, {
        signal: AbortSignal.timeout(REPORT_MS),
      });
      if (!answer.ok) {
        shell.notify({ title: 'Brovik', body: `Export failed (${answer.status})` });
        return { ok: false as const };
      }
      const report = Buffer.from(await answer.arrayBuffer());
      const fileName = `brovik-report.${extension}`;
      const filePath = await shell.saveDialog({ fileName }, app.windows.dashboard);
      if (!filePath) return { ok: false as const };
      await writeFile(filePath, report);
      shell.revealFile(filePath);
      return { ok: true as const, filePath };
    } catch (error) {
      shell.notify({ title: 'Brovik', body: "Couldn't save the report. Try again." });
      return { ok: false as const, error: (error as Error).message };
    }
  }

  return {
    activityToday: (day) => apiAuthed('GET', `/activity/today${query({ day })}`),
    activityReport: (from, to) => apiAuthed('GET', `/activity/report${query({ from, to })}`),
    activitySettings: () => apiAuthed('GET', '/activity/settings'),
    async setActivitySettings(patch = {}) {
      const answer = await apiAuthed('PATCH', '/activity/settings', patch);
      app.tracker.sync();
      return answer;
    },
    exportReport,
  } satisfies Partial<Actions>;
}
