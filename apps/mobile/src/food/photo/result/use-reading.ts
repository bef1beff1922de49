/*
 * Prepares the photo, has it read and keeps the resulting meal. `read` runs on mounting, on a
 * retry and on a new note before there is a result, and moves the phase along; `fix` asks again
 * with the foods on show and leaves the phase alone, so the old meal stays visible meanwhile. Both
 * share the prepared image and a counter of attempts, by which late answers are recognised and
 * dropped.
 */
import type { FuelPhotoItem } from '@brovik/shared';
import { useCallback, useEffect, useRef, useState } from 'react';

import { preparePhoto } from '@/api/media';
import { haptic, showAlert } from '@/ui';

import type { MealShot } from '../../fuel/hand-over';
import { priorOf, type ReadMeal } from './read-meal';
import { type PhotoFailure, photoFailure, readPhoto } from './read-photo';

export type Phase = { is: 'reading' | 'done' | 'empty' } | ({ is: 'failed' } & PhotoFailure);

export type Reading = ReturnType<typeof useReading>;

/** Has the photo read, and read again when its user says more of it. What was read so far is never lost. */
export function useReading(shot: MealShot) {
  const [phase, setPhase] = useState<Phase>({ is: 'reading' });
  const [meal, setMeal] = useState<ReadMeal>();
  /** How many readings were shown so far. */
  const [reads, setReads] = useState(0);
  /** Photos left today. */
  const [left, setLeft] = useState<number>();
  /** How much of the photo is sent, while it is. */
  const [sent, setSent] = useState<number>();
  const [note, setNote] = useState(shot.note ?? '');
  const [isFixing, setFixing] = useState(false);
  // Prepared once and used for every request; it stays unset when preparing fails.
  const image = useRef<string>(undefined);
  // Goes up with each `read` and on unmounting. An answer counts only while the number is the one
  // its request started with.
  const attempt = useRef(0);
  const { uri } = shot;
  const show = useCallback((reading: Omit<ReadMeal, 'amount'>) => {
    setMeal({ ...reading, amount: 1 });
    // `useEdits` watches this count to drop input that belongs to the former foods.
    setReads((count) => count + 1);
  }, []);

  const read = useCallback(
    async (hint: string) => {
      const mine = ++attempt.current;
      const isWanted = () => mine === attempt.current;
      const fail = (failure: PhotoFailure) => {
        if (!isWanted()) return;
        haptic.warning();
        setPhase({ is: 'failed', ...failure });
      };
      setPhase({ is: 'reading' });
      setSent(undefined);
      try {
        image.current ??= await preparePhoto(uri);
      } catch {
        return fail({ text: "Couldn't open that photo.", mayRetry: false });
      }
      // Preparing takes time: a newer note or leaving the screen may have made this attempt stale,
      // and then nothing is sent.
      if (!isWanted()) return;
      try {
        const { left: remaining, ...reading } = await readPhoto(
          { image: image.current, ...(hint && { hint }) },
          (share) => isWanted() && setSent(share),
        );
        if (!isWanted()) return;
        setLeft(remaining);
        if (reading.items.length === 0) {
          haptic.warning();
          // `meal` is left as it was.
          setPhase({ is: 'empty' });
          return;
        }
        haptic.heavy();
        show(reading);
        setPhase({ is: 'done' });
      } catch (error) {
        fail(photoFailure(error));
      }
    },
    [uri, show],
  );

  // Frozen, so that a later note does not run the effect again; `changeNote` starts its own
  // request.
  const [firstNote] = useState(note);
  useEffect(() => {
    void read(firstNote);
    return () => {
      attempt.current++;
    };
  }, [read, firstNote]);

  /** Asks for a better reading of the foods on show. Answers whether there is one. */
  const fix = async (text: string, items: readonly FuelPhotoItem[], hint = note): Promise<boolean> => {
    // Needs a meal and a prepared image, and lets one correction run at a time.
    if (!meal || !image.current || isFixing) return false;
    // Takes the number without raising it: a correction gives way to a new `read` but does not
    // cancel one.
    const mine = attempt.current;
    const isLeft = () => mine !== attempt.current;
    setFixing(true);
    setSent(undefined);
    try {
      const { left: remaining, ...reading } = await readPhoto(
        { image: image.current, note: text, ...(hint && { hint }), prior: priorOf(meal.name, items) },
        setSent,
      );
      if (isLeft()) return false;
      setLeft(remaining);
      if (reading.items.length > 0) {
        haptic.success();
        show(reading);
        return true;
      }
      haptic.warning();
      showAlert('No food found');
    } catch (error) {
      if (isLeft()) return false;
      haptic.warning();
      showAlert(photoFailure(error).text);
    } finally {
      // Runs on the early returns too, so a dropped answer can't block later corrections.
      setFixing(false);
    }
    return false;
  };

  /** What the user says of the meal; an emptied note changes nothing. */
  const changeNote = (text: string, items: readonly FuelPhotoItem[]) => {
    const next = text.trim();
    if (!next || next === note) return;
    setNote(next);
    // `next` is handed on because `note` still holds the old text in this render. While a reading
    // runs, the new `read` makes it stale.
    if (phase.is === 'done') void fix(next, items, next);
    else void read(next);
  };

  return {
    phase,
    meal,
    setMeal,
    reads,
    left,
    sent,
    note,
    isFixing,
    /** The photo as it goes to the backend. */
    image: () => image.current,
    retry: () => void read(note),
    fix,
    changeNote,
  };
}
