import { z } from 'zod';
import type { Names } from '../store/names';
import { kind, type Records } from '../store/records';
import type { Session } from './tokens';

const LINK = kind(
  'computer-link',
  z.object({
    id: z.string().optional(),
    ended: z.boolean().default(false),
    /** What the computer could get a new session with. */
    recoveryDevices: z.array(z.string()).default([]),
  }),
);

export type ComputerLinks = ReturnType<typeof createComputerLinks>;

/** The sessions of linked computers: they live for years, so unlinking ends all that grew from one. */
export function createComputerLinks(records: Records, names: Names) {
  const read = (userId: string, link: string) =>
    records.of(userId).get(LINK, link) ?? { ended: false, recoveryDevices: [] };

  return {
    isOpen: ({ userId, link }: Pick<Session, 'userId' | 'link'>) => !link || !read(userId, link).ended,

    /** A device recovers into the linking under which it named itself last, or into none. */
    setRecoveryDevice(userId: string, link: string | undefined, deviceId: string) {
      const account = records.of(userId);
      for (const known of account.list(LINK)) {
        const recoveryDevices = known.recoveryDevices.filter((id) => id !== deviceId);
        if (known.id) account.put(LINK, { ...known, recoveryDevices }, known.id);
      }
      if (!link) return;
      const known = read(userId, link);
      const recoveryDevices = [...known.recoveryDevices, deviceId];
      account.put(LINK, { ...known, id: link, recoveryDevices }, link);
    },

    /** The linking that the session of a recovered device belongs to. */
    ofRecoveryDevice: (userId: string, deviceId: string) =>
      records
        .of(userId)
        .list(LINK)
        .find(({ recoveryDevices }) => recoveryDevices.includes(deviceId))?.id,

    end(userId: string, link: string) {
      records.together(() => {
        for (const device of read(userId, link).recoveryDevices) {
          names.release(userId, 'recovery-device', device);
        }
        records.of(userId).put(LINK, { ended: true, recoveryDevices: [] }, link);
      });
    },
  };
}
