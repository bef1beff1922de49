/*
 * Keeps the camera's barcode switch in a store shared by all users of the hook, and its choice in
 * a stored record. On mount the records are read and either turn the switch off or bring up the
 * hint. A toggle changes the store first and writes afterwards.
 */
import { useCallback, useEffect, useState } from 'react';

import { createFor, storedTextFor } from '@/store';
import { showToast } from '@/ui';

const switchRecord = storedTextFor('device', 'brovik.fuel.cameraBarcodes');
const hintRecord = storedTextFor('device', 'brovik.fuel.cameraBarcodesHint');

const useSwitch = createFor<{ on: boolean }>('device', () => ({ on: true }));

/** Whether the meal camera reads barcodes by itself, which the first visit tells. */
export function useCameraBarcodes() {
  const { on } = useSwitch();
  const [hint, setHint] = useState(false);

  useEffect(() => {
    let isOpen = true;
    void (async () => {
      const [chosen, seen] = await Promise.all([switchRecord.read(), hintRecord.read()]);
      if (!isOpen) return;
      // A missing record leaves the switch as it started, which is on.
      if (chosen === '0') {
        useSwitch.setState({ on: false });
      } else if (!seen) {
        setHint(true);
        void hintRecord.write('1');
      }
    })();
    return () => {
      isOpen = false;
    };
  }, []);

  const toggle = useCallback(() => {
    const next = !useSwitch.getState().on;
    useSwitch.setState({ on: next });
    setHint(false);
    void switchRecord.write(next ? '1' : '0');
    showToast({ text: next ? 'Barcode scan on' : 'Barcode scan off · stays off' });
  }, []);
  return { on, hint, toggle };
}
