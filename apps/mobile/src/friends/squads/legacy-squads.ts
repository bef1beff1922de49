import { squadApi } from '@/api/squad';
import { readStoredJson, removeStored, writeStoredJson } from '@/store/device-storage';

/** A squad as older builds kept it, on the device alone. */
interface LegacySquad {
  id: string;
  name: string;
  members: string[];
  pinned?: boolean;
}

const keyOf = (userId: string) => `brovik.squads.${userId}`;

const isLegacySquad = (value: unknown): value is LegacySquad => {
  const { id, name, members }: Partial<Record<keyof LegacySquad, unknown>> = Object(value);
  return (
    typeof id === 'string' &&
    typeof name === 'string' &&
    Array.isArray(members) &&
    members.every((member) => typeof member === 'string')
  );
};

interface Move {
  /** Whether they are still this user's to make: another one may have signed in. */
  isWanted: () => boolean;
  onCreated: (squadId: string, from: LegacySquad) => Promise<void>;
}

let moving = false;

/** Makes the old squads on the backend. What can't be made now is tried at the next start. */
export async function moveLegacySquads(userId: string, { isWanted, onCreated }: Move): Promise<void> {
  if (moving) return;
  moving = true;
  try {
    const key = keyOf(userId);
    const stored = await readStoredJson<unknown>(key);
    if (stored === null) return;
    let left = Array.isArray(stored) ? stored.filter(isLegacySquad) : [];
    // After each one: an app that ends in between must not make it again.
    const save = () => (left.length > 0 ? writeStoredJson(key, left) : removeStored(key));
    for (const squad of left) {
      if (!isWanted()) break;
      const made = await squadApi.createGroup(squad.name).catch(() => null);
      if (!made) continue;
      left = left.filter((other) => other !== squad);
      await save();
      await onCreated(made.group.id, squad);
    }
    await save();
  } finally {
    moving = false;
  }
}
