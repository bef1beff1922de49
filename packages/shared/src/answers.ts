/** What a route answers that has nothing to tell. */
export type Done = Record<string, never>;
export type HealthResponse = { ok: true };
