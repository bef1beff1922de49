import AsyncStorage from '@react-native-async-storage/async-storage';
import { getRandomValues, randomUUID } from 'expo-crypto';

import { secureDelete, secureGet, secureSet } from '@/api/token-store';

import { readStored } from './device-storage';

const KEY = 'brovik.deviceId';
const OLD_KEY = 'tarnwick.deviceId';
const BILLION = 1_000_000_000;

/** A whole random number below a billion, every one as likely. */
function randomPart(): number {
  for (;;) {
    const [value = 0] = getRandomValues(new Uint32Array(1));
    if (value < 4 * BILLION) return value % BILLION;
  }
}

/** This installation's id, if it has one. */
export const readDeviceId = async () =>
  (await secureGet(KEY).catch(() => undefined)) ?? (await readStored(OLD_KEY)) ?? undefined;

/** This installation's id, which can recover a session and so lies in the protected store only. */
export async function getOrCreateDeviceId(): Promise<string> {
  const kept = await secureGet(KEY).catch(() => undefined);
  if (kept) return kept;
  const old = await readStored(OLD_KEY);
  if (old) {
    try {
      await secureSet(KEY, old);
      await AsyncStorage.removeItem(OLD_KEY);
    } catch (error) {
      console.warn('[store] deviceId migration to secure storage failed:', error);
    }
    return old;
  }
  const made = `dev-${Date.now()}-${randomPart().toString(36)}`;
  await secureSet(KEY, made);
  return made;
}

const SECRET = 'brovik.recoverySecret';

/**
 * With this id a lost session comes back. The device's own id is only half of it, so that nobody gets into the account
 * once its user has left and the other half is gone. Older versions linked the device's own.
 */
export async function readRecoveryId(): Promise<string | undefined> {
  const [deviceId, secret] = await Promise.all([readDeviceId(), secureGet(SECRET).catch(() => undefined)]);
  return deviceId && secret ? `${deviceId}.${secret}` : deviceId;
}

/** Makes a new one, and keeps it once the backend has linked it. Gives the backend's answer. */
export async function makeRecoveryId<Answer>(link: (id: string) => Promise<Answer>): Promise<Answer> {
  const secret = randomUUID();
  const answer = await link(`${await getOrCreateDeviceId()}.${secret}`);
  await secureSet(SECRET, secret);
  return answer;
}

export const forgetRecoveryId = () => secureDelete(SECRET);
