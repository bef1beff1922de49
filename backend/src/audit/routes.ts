/*
 * Stores one audit per account and brings it up to date whenever it is read, so no timer is
 * needed. Each change starts from that current state and is refused if no audit is running. The
 * report also covers an audit that has ended, until a new one takes its place.
 */
import { randomUUID } from 'node:crypto';
import {
  type AuditReport,
  type AuditResponse,
  type AuditSession,
  AuditSessionSchema,
  clockOf,
  type Done,
} from '@brovik/shared';
import { z } from 'zod';
import { converse } from '../coach/messages';
import type { Feature } from '../context';
import { Refusal } from '../http/refusal';
import { kind } from '../store/records';
import { auditAt, reply, resume, startAudit, suspend } from './time-audit';

const AUDIT = kind('audit', AuditSessionSchema);
const ReplySchema = z.object({ label: z.string().trim().min(1) });

/** A week in which the coach asks every quarter of an hour what the user did. */
export const timeAudit: Feature = ({ app, accounts, locks, now, records }) => {
  function latest(userId: string): AuditSession | undefined {
    const stored = records.of(userId).get(AUDIT);
    const quietHours = accounts.profile(userId)?.quietHours;
    // Quiet hours come from the profile, and without them the audit can't be brought up to date.
    if (!stored || !quietHours) return undefined;
    const audit = auditAt(stored, now(), quietHours, clockOf(locks.read(userId).settings));
    // `auditAt` hands back the same object when nothing has changed, so comparing the references
    // saves a write.
    return audit === stored ? stored : records.of(userId).put(AUDIT, audit);
  }
  function running(userId: string) {
    const audit = latest(userId);
    return audit?.state === 'completed' || audit?.state === 'cancelled' ? undefined : audit;
  }
  function change(userId: string, rule: (audit: AuditSession) => AuditSession) {
    // `running` has already stored the audit as it stands now, so the rule never works on an
    // outdated one.
    const audit = running(userId);
    if (!audit) throw new Refusal(409, 'No time audit is running.');
    return records.of(userId).put(AUDIT, rule(audit));
  }

  app.get('/audit', ({ userId }): AuditResponse => ({ session: running(userId) ?? null }));

  app.post(
    '/audit/start',
    ({ userId }): AuditResponse => ({
      session: running(userId) ?? records.of(userId).put(AUDIT, startAudit(randomUUID(), userId, now())),
    }),
  );

  app.post('/audit/stop', ({ userId }): Done => {
    // Resuming first ends a pause before the audit is cancelled. The check makes a second stop
    // succeed quietly, where `change` would refuse it.
    if (running(userId)) change(userId, (audit) => ({ ...resume(audit, now()), state: 'cancelled' }));
    return {};
  });

  app.post('/audit/reply', { schema: { body: ReplySchema } }, ({ userId, body: { label } }): Done => {
    // Comes first because it throws when no audit is running, and then the coach's conversation
    // gets no note.
    change(userId, (audit) => reply(audit, label, now()));
    converse(records, userId, label, `Noted: ${label}.`, now());
    return {};
  });

  app.post('/audit/sleep', ({ userId }): Done => {
    change(userId, (audit) => suspend(audit, 'sleep', now()));
    return {};
  });

  app.post('/audit/wake', ({ userId }): Done => {
    change(userId, (audit) => resume(audit, now()));
    return {};
  });

  app.get('/audit/report', ({ userId }): AuditReport => {
    const session = latest(userId);
    const minutes = new Map<string, number>();
    for (const { label } of session?.entries ?? []) {
      // Each answer stands for one whole interval: with 15 minutes, two answers of Writing make
      // 30. A Map keeps labels such as `constructor` apart from built-in members.
      minutes.set(label, (minutes.get(label) ?? 0) + (session?.intervalMin ?? 0));
    }
    const labels = [...minutes].map(([label, each]) => ({ label, minutes: each }));
    return { session: session ?? null, labels: labels.sort((a, b) => b.minutes - a.minutes) };
  });
};
