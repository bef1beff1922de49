import { isWorkingSet, type LiveSession, supersetGroups } from '@/gym/session';

import { useLive } from './live-store';
import { hasOpenSet, keyOf, restLabel } from './session-reading';

/** So long the checked set stays in view before the focus moves on. */
const MOVE_ON_MS = 450;
const WARMUP_REST_SEC = 60;

/** Unless the user has gone on to another exercise by then. */
function focusSoon({ startedAt, current }: LiveSession, exercise: number) {
  setTimeout(() => {
    const { session, setCurrent } = useLive.getState();
    const isSame = session?.startedAt === startedAt && session.current === current;
    if (isSame && session.exercises[exercise]) setCurrent(exercise);
  }, MOVE_ON_MS);
}

/** What follows a set that was just checked off: a rest, the next lift, or both. */
export function restAfterCheck(place: number, setPlace: number) {
  const { session, startRest, endRest } = useLive.getState();
  const exercise = session?.exercises[place];
  const set = exercise?.sets[setPlace];
  if (!session || !exercise || !set) return;
  const isOpen = (at: number) => hasOpenSet(session.exercises[at]);
  const rest = (next: string) =>
    isWorkingSet(set) ? startRest(exercise.restSec, next, keyOf(exercise)) : startRest(WARMUP_REST_SEC, next);

  const group = exercise.superset ? supersetGroups(session.exercises).get(exercise.superset) : undefined;
  if (group && isWorkingSet(set)) {
    const partner = group.members.find((at) => at > place && isOpen(at));
    if (partner !== undefined) {
      endRest();
      return focusSoon(session, partner);
    }
    const first = group.members.find(isOpen);
    if (first !== undefined) {
      rest(restLabel(session, first));
      if (first !== place) focusSoon(session, first);
      return;
    }
  }

  if (session.exercises.some(hasOpenSet)) rest(restLabel(session));
  if (isOpen(place)) return;
  const later = session.exercises.findIndex((each, at) => at > place && hasOpenSet(each));
  if (later >= 0) focusSoon(session, later);
}
