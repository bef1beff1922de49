/*
 * Shows whether a Block is paired for the alarms, and picks what a press does. With one paired it
 * asks and then unpairs; without one it scans a tag and pairs that, provided the device can read
 * NFC; otherwise the row can't be pressed. Both ways give up first if holdsLock says so. The row
 * keeps no pairing of its own but follows useHasBlock.
 */
import { useEffect, useState } from 'react';

import { holdsLock } from '@/focus/block-pairing/holds-lock';
import { useHasBlock } from '@/focus/session/use-has-block';
import { isNfcAvailable, scanTokenOnce } from '@/native/nfc-reader';
import { useStore } from '@/store';
import { haptic, Pill, Row, showAlert, showConfirm, showFailure, T } from '@/ui';

/** The Block that stops the alarms: pairs one, or lets it go. */
export function BlockRow() {
  const paired = useHasBlock('alarm');
  // Undefined until the NFC check answers. Until then an unpaired row shows neither "Pair" nor the
  // hint about the iPhone, because isElsewhere asks for exactly false.
  const [canScan, setCanScan] = useState<boolean>();
  const isElsewhere = canScan === false && !paired;
  useEffect(() => void isNfcAvailable().then(setCanScan), []);

  const pair = async () => {
    if (holdsLock('replace')) return;
    const token = await scanTokenOnce('Hold the top of your iPhone near your Block');
    // Without a token there is nothing to pair, so it ends without a message.
    if (!token) return;
    const { ok, error } = await useStore.getState().pairAlarmTag(token, true);
    if (ok) haptic.success();
    else if (error) showAlert("Couldn't pair that Block", error);
  };
  const unpair = () => {
    if (holdsLock('remove')) return;
    const remove = () =>
      useStore
        .getState()
        .unpairAlarmTag()
        .catch((error) => showFailure("Couldn't unpair your Block", error));
    showConfirm('Unpair this Block?', "You'll pair one again the next time you tap.", {
      text: 'Unpair',
      style: 'destructive',
      onPress: remove,
    });
  };
  return (
    <Row
      icon="verav"
      label="Stops on your Block"
      sub={
        isElsewhere
          ? 'Pair it in the Brovik app on your iPhone. No snooze.'
          : 'Tap it to end the alarm. No snooze.'
      }
      trail={paired ? <Pill kind="ok" icon="check" label="Paired" /> : canScan && <T accent>Pair</T>}
      chevron={false}
      onPress={paired ? unpair : canScan ? pair : undefined}
    />
  );
}
