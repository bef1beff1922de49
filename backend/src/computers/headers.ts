/*
 * Reads from request headers whether a computer is asking, and which one.
 */
import type { FastifyRequest } from 'fastify';
import { type Computer, ComputerSchema } from './computers';

export const isFromComputer = (request: FastifyRequest) => request.headers['x-brovik-client'] === 'desktop';

const BLOCKS = new Map<unknown, boolean>([
  ['yes', true],
  ['no', false],
]);

/** The computer that asks, when it says which one it is. */
export function computerOf({ headers }: FastifyRequest): Computer | undefined {
  // A missing or overlong id fails the parse and leaves `data` undefined; a missing name or
  // platform gets its default, and unknown `blocks` stay undefined.
  return ComputerSchema.safeParse({
    computerId: headers['x-brovik-computer'],
    computerName: headers['x-brovik-computer-name'],
    platform: headers['x-brovik-computer-platform'],
    blocks: BLOCKS.get(headers['x-brovik-computer-blocks']),
  }).data;
}
