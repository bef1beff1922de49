import { GymPrefsSchema, type GymProgramState, GymProgramStateSchema, wantsLifting } from '@brovik/shared';
import { ANSWERS } from '../onboarding/answers';
import { kind, type Records } from '../store/records';

export const PROGRAM = kind('gym-program', GymProgramStateSchema);
export const PREFS = kind('gym-prefs', GymPrefsSchema);

const WEEKS = 8;

/** The program that the user follows: what who wants to lift has named in onboarding, until the user sets one. */
export function programOf(records: Records, userId: string, today: string): GymProgramState | undefined {
  const account = records.of(userId);
  const answers = account.get(ANSWERS);
  // Who named no goals at all took none back.
  const programId = !answers?.goals || wantsLifting(answers) ? answers?.split : undefined;
  const daysPerWeek = answers?.trainDays;
  const kept = account.get(PROGRAM);
  const isSame = kept?.programId === programId;
  if (kept?.updatedAt || (isSame && kept?.daysPerWeek === daysPerWeek)) return kept;
  if (!programId || programId === 'custom') return undefined;
  const startedOn = isSame && kept ? kept.startedOn : today;
  return account.put(PROGRAM, { programId, startedOn, weeks: WEEKS, daysPerWeek });
}
