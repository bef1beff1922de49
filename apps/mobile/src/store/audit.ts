/*
 * Passes audit actions to the backend and keeps `audit` in the store in step. A failed read is
 * only logged and leaves the old value; a failed action rejects to its caller before anything is
 * refreshed.
 */
import { api } from '@/api/account';

import { refreshMessages } from './coach';
import { takeRecords, whenSignedIn } from './state';

export async function refreshAudit() {
  if (!(await whenSignedIn())) return;
  try {
    // An answer without a session becomes null, the same value that a stop leaves.
    takeRecords({ audit: (await api.getAudit()).session ?? null });
  } catch (error) {
    console.warn('[store] refreshAudit failed:', error);
  }
}

export async function startAudit() {
  takeRecords({ audit: (await api.startAudit()).session });
}

export async function stopAudit() {
  await api.stopAudit();
  // Cleared only after the backend took the stop, so a failed call keeps the session.
  takeRecords({ audit: null });
}

/** Answers what the user did since the last ping. */
export async function auditReply(label: string) {
  await api.auditReply(label);
  await Promise.all([refreshAudit(), refreshMessages()]);
}

export async function auditSleep() {
  await api.auditSleep();
  await refreshAudit();
}

export async function auditWake() {
  await api.auditWake();
  await refreshAudit();
}
