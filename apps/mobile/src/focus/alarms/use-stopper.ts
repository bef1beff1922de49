import { useHasBlock } from '@/focus/session/use-has-block';

/** What stops an alarm. Without a Block any tag does, and becomes it. */
export function useStopper() {
  const blocks = [useHasBlock('alarm'), useHasBlock('lock')];
  return blocks.every((hasBlock) => hasBlock === false) ? 'any NFC sticker' : 'your Block';
}
