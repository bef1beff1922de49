import { MINUTE_MS } from '@brovik/shared';
import { z } from 'zod';
import { kind, type Records } from '../store/records';

/** A computer checks in every five minutes when it doesn't poll. */
const ACTIVE = 10 * MINUTE_MS;
/** Computers poll every second; their last visit is written this often. */
const WRITE_EVERY = MINUTE_MS;
const MOST = 2;

/** How a computer names itself. */
export const ComputerSchema = z.object({
  computerId: z.string().min(1).max(100),
  computerName: z.string().max(200).default(''),
  platform: z.string().max(20).default('other'),
  /** The lock's sites are closed on it. Not every request of a computer tells. */
  blocks: z.boolean().optional(),
});
export type Computer = z.infer<typeof ComputerSchema>;

const ComputersSchema = z.array(ComputerSchema.extend({ seenAt: z.number() }));
type SeenComputers = z.infer<typeof ComputersSchema>;

const COMPUTERS = kind('computers', ComputersSchema);

/** The list after a visit: a third computer takes the place of the one seen longest ago. */
function withVisit(computers: SeenComputers, computer: Computer, now: number): SeenComputers {
  const others = computers
    .filter(({ computerId }) => computerId !== computer.computerId)
    .sort((a, b) => b.seenAt - a.seenAt);
  return [{ ...computer, seenAt: now }, ...others.slice(0, MOST - 1)];
}

export const isActive = (computers: SeenComputers, now: number) =>
  computers.some(({ seenAt }) => now - seenAt < ACTIVE);

export const isBlocking = (computers: SeenComputers, now: number) =>
  computers.some(({ blocks, seenAt }) => blocks && now - seenAt < ACTIVE);

export type Computers = ReturnType<typeof createComputers>;

export function createComputers(records: Records, now: () => number) {
  const of = (userId: string): SeenComputers => records.of(userId).get(COMPUTERS) ?? [];

  return {
    of,
    /** The linking, or a poll: that also brings back a computer that had to make room for another. */
    visit(userId: string, { blocks, ...computer }: Computer) {
      const computers = of(userId);
      const known = computers.find(({ computerId }) => computerId === computer.computerId);
      const isNews = blocks !== undefined && blocks !== known?.blocks;
      if (known && !isNews && now() - known.seenAt < WRITE_EVERY) return;
      const seen = { ...computer, blocks: blocks ?? known?.blocks };
      records.of(userId).put(COMPUTERS, withVisit(computers, seen, now()));
    },
    unlink(userId: string, computerId: string) {
      const others = of(userId).filter((computer) => computer.computerId !== computerId);
      records.of(userId).put(COMPUTERS, others);
    },
  };
}
