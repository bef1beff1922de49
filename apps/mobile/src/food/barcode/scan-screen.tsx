/*
 * Runs the camera as a barcode reader with the state of the lookup shown along its foot. A code
 * that passes `isBarcode` goes to `find`; the handler is withdrawn as soon as the lookup leaves
 * idle, and `again` brings it back. A timer runs while the camera is ready and the lookup idle,
 * and when it expires the sheet changes its hint and offers a search. Without a camera module or
 * permission a typed code still takes the same way through `find`.
 */
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { cameraModule } from '@/native/camera';
import { useKeys } from '@/native/keys';
import { BrovikIcon, Btn, FullView, filmColors, haptic, Press, T, useCloseTo } from '@/ui';
import { KeyboardRoom } from '@/ui/page/keyboard';

import { useSlotAndDate } from '../log/slot-and-date';
import { BARCODE_TYPES, isBarcode, useBarcodeLookup } from './lookup';
import { ResultSheet } from './result-sheet';

/** How long somebody may hold a barcode before the camera without a word. */
const NO_READ_MS = 8000;

/** Logs a packaged food by its barcode. */
export function ScanScreen() {
  const { slot, date } = useSlotAndDate();
  const { top } = useSafeAreaInsets();
  // The function is the initialiser, so it runs on the first render and its result is kept.
  // `Camera` takes a hook out of this module, which mustn't change from one render to the next.
  const [module] = useState(cameraModule);
  const [isReady, setReady] = useState(false);
  const { lookup, find, again } = useBarcodeLookup();
  const isIdle = lookup.state === 'idle';
  // Both must hold, so time spent on the permission, on starting the camera or on reading a result
  // doesn't count as a failed read.
  const noRead = useNoRead(isReady && isIdle);
  const close = useCloseTo('/fuel');
  useKeys({ Escape: close });
  return (
    <KeyboardRoom>
      <FullView name="Scan a barcode" style={styles.screen}>
        <StatusBar style="light" />
        {module && (
          <Camera
            module={module}
            onReady={() => setReady(true)}
            onCode={isIdle ? (code) => isBarcode(code) && void find(code) : undefined}
          />
        )}
        <View style={[styles.bar, { top }]}>
          <Press
            aria-label="Close"
            onPress={close}
            hitSlop={8}
            style={styles.close}
            pressedStyle={styles.pressed}
          >
            <BrovikIcon name="x" size={22} color={filmColors.ink} />
          </Press>
          <T v="h3" role="heading" aria-level={1} center style={styles.title}>
            Scan a barcode
          </T>
        </View>
        <ResultSheet
          lookup={lookup}
          slot={slot}
          date={date}
          noCamera={!module}
          noRead={noRead}
          onAgain={again}
          onCode={find}
          onClose={close}
        />
      </FullView>
    </KeyboardRoom>
  );
}

/** Turns true once the camera has looked for a code in vain for a while. */
function useNoRead(isLooking: boolean): boolean {
  const [inVain, setInVain] = useState(false);
  useEffect(() => {
    // Every change of `isLooking` withdraws the last verdict, so "Scan again" starts with a full 8
    // seconds.
    setInVain(false);
    if (!isLooking) return;
    const timer = setTimeout(() => {
      haptic.warning();
      setInVain(true);
    }, NO_READ_MS);
    // A code read after 5 seconds ends the looking and clears the timer; otherwise the warning
    // would buzz 3 seconds later, over the result.
    return () => clearTimeout(timer);
  }, [isLooking]);
  return inVain;
}

type CameraProps = {
  /**
   * The type without its empty case, as the screen renders the camera only where there is a
   * module.
   */
  module: NonNullable<ReturnType<typeof cameraModule>>;
  onReady: () => void;
  /** Absent while nothing is to be read. */
  onCode?: (code: string) => void;
};

/**
 * Goes through three stages: nothing, the request for permission, the preview. `onReady` can fire
 * only in the last, which is what keeps the timer of `useNoRead` from starting early.
 */
function Camera({ module: { CameraView, useCameraPermissions }, onReady, onCode }: CameraProps) {
  const [permission, request] = useCameraPermissions();
  // Not known yet. Asking now would flash the request at somebody who has already allowed the
  // camera.
  if (!permission) return null;
  // Once the system no longer lets the app ask, a button would do nothing, so the text points to
  // Settings and to typing.
  if (!permission.granted) {
    return (
      <View style={styles.refused}>
        <T center style={styles.ink}>
          Brovik needs the camera to read barcodes.
        </T>
        {permission.canAskAgain ? (
          <Btn label="Allow camera" onPress={() => void request()} />
        ) : (
          <T v="sub" center style={styles.faint}>
            Turn it on in Settings, or type the number below.
          </T>
        )}
      </View>
    );
  }
  return (
    <View style={StyleSheet.absoluteFill}>
      <CameraView
        facing="back"
        style={StyleSheet.absoluteFill}
        barcodeScannerSettings={{ barcodeTypes: [...BARCODE_TYPES] }}
        onCameraReady={onReady}
        onBarcodeScanned={onCode && (({ data }) => onCode(data))}
      />
      <View style={styles.frame} />
    </View>
  );
}

/**
 * The width is used twice: `left: '50%'` puts the left edge in the middle, and a margin of −140,
 * half of 280, pulls the frame back to the centre.
 */
const FRAME = { width: 280, height: 180 };

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: '#141418' },
  bar: { position: 'absolute', left: 0, right: 0, height: 44, justifyContent: 'center' },
  close: {
    position: 'absolute',
    left: 8,
    zIndex: 1,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    outlineColor: filmColors.ink,
    outlineOffset: -2,
  },
  pressed: { opacity: 0.6 },
  title: { paddingHorizontal: 56, color: filmColors.ink, pointerEvents: 'none' },
  refused: {
    ...StyleSheet.absoluteFill,
    bottom: '40%',
    justifyContent: 'center',
    gap: 16,
    paddingHorizontal: 32,
  },
  ink: { color: filmColors.ink },
  faint: { color: filmColors.faintInk },
  frame: {
    position: 'absolute',
    top: '48%',
    left: '50%',
    ...FRAME,
    marginLeft: -FRAME.width / 2,
    borderRadius: 22,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.7)',
    // All around it is darkened.
    boxShadow: '0 0 0 2000px rgba(0,0,0,0.45)',
    pointerEvents: 'none',
  },
});
