/*
 * Connects the session's running rest to its bar, its spoken announcements and the sheet for a
 * lift's rest time. The bar and the sheet address a lift by its place in the exercises, while the
 * announcements come from changes of `restEndsAt`.
 */
import { useState } from 'react';

import { fmtClock, type LiveSession } from '@/gym/session';
import { Said } from '@/ui';

import { useLive } from './live-store';
import { RestBar } from './rest-bar';
import { RestSheet } from './rest-sheet';
import { restOwner, saveRestTime, useRestSheet } from './rest-times';
import { restLabel } from './session-reading';

const FALLBACK_SEC = 90;

/** The bar of the workout's running rest. A step changes its lift's rest for good, a warm-up's only this once. */
export function LiveRestBar({ session }: { session: LiveSession }) {
  const { exercises, current } = session;
  // Undefined when no lift owns the rest: steps then change the running rest alone, and the sheet
  // opens for the current lift.
  const at = restOwner(session);
  const owner = at === undefined ? undefined : exercises[at];
  const { addRest, endRest } = useLive.getState();
  return (
    <RestBar
      session={session}
      fallbackSec={exercises[current]?.restSec ?? FALLBACK_SEC}
      owner={owner}
      onStep={(seconds) =>
        at !== undefined && owner
          ? saveRestTime(at, owner.restSec + seconds)
          : addRest(seconds, restLabel(session))
      }
      onMore={() => useRestSheet.getState().open(at ?? current)}
      onSkip={endRest}
    />
  );
}

/** The rest's beginning and end for a screen reader: others see its bar come and go. */
export function RestHeard({ session: { restEndsAt, restTotal = FALLBACK_SEC } }: { session: LiveSession }) {
  const [rest, setRest] = useState({ endsAt: restEndsAt, text: '' });
  // State is set while rendering, which React allows under a condition that the update itself
  // makes false; it renders again at once with the new end.
  if (restEndsAt !== rest.endsAt) {
    // An end still in the future means the rest was skipped: 75 s set and cleared right away
    // leaves the text empty.
    const isOver = restEndsAt === undefined && rest.endsAt !== undefined && rest.endsAt <= Date.now();
    const text = restEndsAt === undefined ? isOver && "Rest's over" : `Rest, ${fmtClock(restTotal)}`;
    setRest({ endsAt: restEndsAt, text: text || '' });
  }
  return <Said text={rest.text} />;
}

export function LiveRestSheet({ session: { exercises, templateId, title } }: { session: LiveSession }) {
  const ei = useRestSheet((sheet) => sheet.ei);
  const exercise = ei === null ? undefined : exercises[ei];
  if (ei === null || !exercise) return null;
  // The key gives another lift a fresh sheet, without state left from the one before.
  return <RestSheet key={ei} ei={ei} exercise={exercise} day={templateId && title} />;
}
