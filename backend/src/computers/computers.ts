import { z } from 'zod';
import { kind, type Records } from '../store/records';

const MINUTE = 60_000;
/** A computer checks in every five minutes when it doesn't poll. */
const ACTIVE = 10 * MINUTE;
/** Computers poll every second; their last visit is written this often. */
const WRITE_EVERY = MINUTE;
const MOST = 2;
/** So long after a computer was unlinked, polls that it had sent before still arrive. */
const LEAVING = 15_000;

/** How a computer names itself. */
export const ComputerSchema = z.object({
  computerId: z.string().min(1).max(100),
  computerName: z.string().max(200).default(''),
  platform: z.string().max(20).default('other'),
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

export type Computers = ReturnType<typeof createComputers>;

export function createComputers(records: Records, now: () => number) {
  const of = (userId: string): SeenComputers => records.of(userId).get(COMPUTERS) ?? [];

  /** When a computer was unlinked, by account and computer. */
  const left = new Map<string, number>();

  function add(userId: string, computer: Computer) {
    const computers = of(userId);
    const known = computers.find(({ computerId }) => computerId === computer.computerId);
    if (known && now() - known.seenAt < WRITE_EVERY) return;
    records.of(userId).put(COMPUTERS, withVisit(computers, computer, now()));
  }

  return {
    of,
    link(userId: string, computer: Computer) {
      left.delete(`${userId} ${computer.computerId}`);
      add(userId, computer);
    },
    /** A poll: it also brings back a computer that had to make room for another. */
    visit(userId: string, computer: Computer) {
      const leftAt = left.get(`${userId} ${computer.computerId}`);
      if (leftAt === undefined || now() - leftAt > LEAVING) add(userId, computer);
    },
    unlink(userId: string, computerId: string) {
      left.set(`${userId} ${computerId}`, now());
      const others = of(userId).filter((computer) => computer.computerId !== computerId);
      records.of(userId).put(COMPUTERS, others);
    },
  };
}
