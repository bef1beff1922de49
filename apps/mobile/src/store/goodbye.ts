import { within } from '@brovik/shared';

import { api } from '@/api/account';
import { ApiError, isRefusal } from '@/api/req';
import { secureDelete, secureGet, secureSet } from '@/api/token-store';

import { forgetRecoveryId, readDeviceId, readRecoveryId } from './device-id';
import { appState } from './state';

/** A sign-out of which the backend has yet to hear. With this nobody gets into the account, only out of it. */
type Goodbye = { userId: string };

const KEY = 'brovik.goodbye';
/** The requests have left by then; a silent backend holds up no sign-out. */
const PATIENCE_MS = 300;

async function readGoodbye(): Promise<Goodbye | undefined> {
  const text = await secureGet(KEY).catch(() => undefined);
  return text ? JSON.parse(text) : undefined;
}

export async function forgetGoodbye(userId: string) {
  if ((await readGoodbye())?.userId === userId) await secureDelete(KEY);
}

/** Gives up what the account has of this device. What the backend doesn't answer in time, it is told later. */
export async function sayGoodbye() {
  const { userId } = appState.getState();
  const recoveryId = await readRecoveryId();
  if (!userId) return;
  const goodbye: Goodbye = { userId };
  await secureSet(KEY, JSON.stringify(goodbye)).catch(() => {});
  const told = Promise.resolve(recoveryId && api.unlinkRecoveryDevice(recoveryId)).then(
    () => true,
    () => false,
  );
  if (await within(PATIENCE_MS, told)) await forgetGoodbye(userId);
  await forgetRecoveryId().catch(() => {});
}

/** An older backend doesn't know of goodbyes, and may ask for the session that has ended. */
const isFinal = (error: unknown) => isRefusal(error) || (error instanceof ApiError && error.status === 401);

/** Tells a sign-out that was made without a connection, unless its user is back. */
export async function sendGoodbye() {
  const goodbye = await readGoodbye();
  const deviceId = goodbye && (await readDeviceId());
  if (!deviceId) return;
  try {
    if (goodbye.userId !== appState.getState().userId)
      await api.sayGoodbye({ deviceId, userId: goodbye.userId });
  } catch (error) {
    if (!isFinal(error)) return;
  }
  await forgetGoodbye(goodbye.userId);
}
