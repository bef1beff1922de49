/*
 * Turns a scanned or typed code into a food through the API and holds the outcome as one state
 * that a screen can switch on. `find` takes a lock before it asks and keeps it after the answer,
 * whatever that is, so a further code is ignored until `again` frees the lock and returns to idle.
 */
import type { FuelFood } from '@brovik/shared';
import { useCallback, useEffect, useRef, useState } from 'react';

import { haptic } from '@/ui';

import { fuelApi } from '../fuel/fuel-api';

/** What a camera reads: the codes on food. */
export const BARCODE_TYPES = ['ean13', 'ean8', 'upc_a', 'upc_e'] as const;
export const isBarcode = (text: string) => /^\d{6,14}$/.test(text);

export type BarcodeLookup =
  | { state: 'idle' }
  | { state: 'loading'; code: string }
  | { state: 'missing'; code: string }
  | { state: 'error'; error: unknown }
  | { state: 'found'; food: FuelFood };

/** Looks up one code at a time: a camera reads the same one many times a second. */
export function useBarcodeLookup() {
  const [lookup, setLookup] = useState<BarcodeLookup>({ state: 'idle' });
  const isLocked = useRef(false);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const find = useCallback(async (code: string) => {
    // A ref changes at once, whereas state would still be the old one for a second read before the
    // next render.
    if (isLocked.current) return;
    isLocked.current = true;
    haptic.rigid();
    setLookup({ state: 'loading', code });
    const outcome = await fuelApi.barcode(code).then(
      ({ food }): BarcodeLookup => (food ? { state: 'found', food } : { state: 'missing', code }),
      (error): BarcodeLookup => ({ state: 'error', error }),
    );
    // The screen has gone, so a late answer neither buzzes nor sets state.
    if (!isOpen.current) return;
    haptic[outcome.state === 'found' ? 'success' : 'warning']();
    setLookup(outcome);
  }, []);
  const again = useCallback(() => {
    isLocked.current = false;
    setLookup({ state: 'idle' });
  }, []);
  return { lookup, find, again };
}
