import { router } from 'expo-router';

import { createFor, storedTextFor } from '@/store';
import { sheetHref } from '@/ui';

const consentRecord = storedTextFor('guest', 'brovik.aiPhotoConsent');
const consent = createFor<{ agreed: boolean }>('guest', () => ({ agreed: false }));

/** The user doesn't want photos read by an AI model: what asked for it stops without a word. */
export class AiGateClosed extends Error {
  override name = 'AiGateClosed';

  constructor() {
    super('ai-gate-closed');
  }
}

export const isGateClosed = (error: unknown) => error instanceof AiGateClosed;

let answerWaiting: ((yes: boolean) => void) | undefined;

/** Passes once the user has agreed that photos are read by an AI model; asks the first time. */
export async function requirePhotoConsent(): Promise<void> {
  if (consent.getState().agreed || (await consentRecord.read()) === '1') return;
  const isOpen = answerWaiting !== undefined;
  answerWaiting?.(false);
  const yes = await new Promise<boolean>((answer) => {
    answerWaiting = answer;
    if (!isOpen) router.push(sheetHref('ai-consent'));
  });
  if (!yes) throw new AiGateClosed();
}

/** The gate before every feature that has a photo read by an AI model. */
export const requireAiPhoto = requirePhotoConsent;

/** The same for what ends there without a word: answers whether the user has agreed. */
export const allowsAiPhoto = (): Promise<boolean> =>
  requireAiPhoto().then(
    () => true,
    (error) => {
      if (isGateClosed(error)) return false;
      throw error;
    },
  );

/** The consent sheet's answer; a sheet that is closed without a choice answers no. */
export function answerPhotoConsent(yes: boolean) {
  if (yes) {
    consent.setState({ agreed: true });
    void consentRecord.write('1');
  }
  const answer = answerWaiting;
  answerWaiting = undefined;
  answer?.(yes);
}
