import { randomUUID } from 'node:crypto';
import { type ChatMessage, ChatMessageSchema } from '@brovik/shared';
import { kind, type Records } from '../store/records';
import { iso } from '../time';

const MESSAGE = kind('message', ChatMessageSchema);

export const messagesOf = (records: Records, userId: string) => records.of(userId).list(MESSAGE);

/** Adds what the user said and what the coach says to it, in this order; gives the answer. */
export function converse(
  records: Records,
  userId: string,
  said: string,
  answer: string,
  now: number,
): ChatMessage {
  const message = (role: 'user' | 'assistant', text: string, at: number): ChatMessage => {
    const id = `${iso(at)}-${randomUUID().slice(0, 8)}`;
    const createdAt = iso(at);
    return records.of(userId).put(MESSAGE, { id, userId, role, text, actions: [], createdAt }, id);
  };
  return records.together(() => {
    message('user', said, now);
    return message('assistant', answer, now + 1);
  });
}
