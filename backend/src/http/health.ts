/*
 * Answers that the backend is running, without consulting any stored data.
 */
import type { HealthResponse } from '@brovik/shared';
import type { Feature } from '../context';

export const health: Feature = ({ app }) => {
  app.get('/health', { config: { open: true } }, (): HealthResponse => ({ ok: true }));
};
