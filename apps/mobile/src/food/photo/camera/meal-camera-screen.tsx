/*
 * Takes or picks a photo of a meal and hands it over with its slot, day and note, while barcodes
 * that pass the camera are looked up on the way. The state of the lookup decides what is shown:
 * while it is idle the user frames a picture, otherwise the result sheet takes the place of the
 * controls. Without a camera module the upload and the search remain. The note, the flash and the
 * size of the screen are kept here and passed down to the parts.
 */
import { router, useIsFocused } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { cameraModule } from '@/native/camera';
import { useKeys } from '@/native/keys';
import { pickSizedPhoto } from '@/native/photo-picker';
import { tryOpen } from '@/photos/photo-options';
import { FullView, filmColors, haptic, Press, useCloseTo } from '@/ui';

import { isBarcode, useBarcodeLookup } from '../../barcode/lookup';
import { ResultSheet } from '../../barcode/result-sheet';
import { placeQuery, useSlotAndDate } from '../../log/slot-and-date';
import { RoundButton } from './controls';
import { FramingControls } from './framing-controls';
import { type Box, guideBox } from './guide-box';
import { type CameraRef, LiveView, Message } from './live-view';
import { BarcodeHint, CodeOutline, FrameGuide } from './marks';
import { type MealPicture, readMeal } from './read-meal';
import { useCameraBarcodes } from './use-camera-barcodes';

/** Takes a photo of a meal, or one from the library, and reads the barcodes that come by. */
export function MealCameraScreen() {
  const place = useSlotAndDate();
  const insets = useSafeAreaInsets();
  const isFocused = useIsFocused();
  // Passed as a function, so React calls it once at mount and keeps what it gave. The live view
  // relies on that, since it calls a hook of this module.
  const [module] = useState(cameraModule);
  const camera = useRef<CameraRef>(null);
  // In a wide window the app is a column of it.
  const [screen, setScreen] = useState<{ width: number; height: number }>(useWindowDimensions());
  const [isReady, setReady] = useState(false);
  const [flash, setFlash] = useState(false);
  const [isSnapping, setSnapping] = useState(false);
  const [note, setNote] = useState('');
  const [isWriting, setWriting] = useState(false);
  // Where the last code was, or undefined if the camera couldn't tell; the result is then shown
  // without an outline.
  const [codeBox, setCodeBox] = useState<Box>();
  const barcodes = useCameraBarcodes();
  const { lookup, find, again } = useBarcodeLookup();
  // Everything that belongs to framing hangs on this: the guide, the hint, the controls and the
  // reading of further codes.
  const isFraming = lookup.state === 'idle';
  const close = useCloseTo('/fuel');
  useKeys({ Escape: close });

  const handOver = (photo: MealPicture) => readMeal(photo, { ...place, note });
  // The photo is kept outside the try, so that the shutter is released before the photo is handed
  // over. A failed shot is only felt as a warning, and the user can snap again.
  const snap = async () => {
    let photo: MealPicture | undefined;
    setSnapping(true);
    try {
      photo = await camera.current?.takePictureAsync({ quality: 0.8 });
    } catch {
      haptic.warning();
    } finally {
      setSnapping(false);
    }
    if (photo) await handOver(photo);
  };
  const upload = async () => {
    // Where this gives no photo, the screen stays as it was.
    const photo = await tryOpen('your photos', pickSizedPhoto);
    if (photo) await handOver(photo);
  };
  // Which codes get here at all is decided where the handler is passed on: barcodes on, framing,
  // and the screen in focus. This rules out the rest: text that is no barcode, and codes that come
  // by while a picture is taken or a note written.
  const read = (code: string, box?: Box) => {
    if (!isBarcode(code) || isSnapping || isWriting) return;
    // Set even when the place is unknown, so that an earlier code's outline can't show up with
    // this result.
    setCodeBox(box);
    void find(code);
  };
  // Serves both "again" and "photo instead", as the camera has stayed on behind the sheet and only
  // the result has to go.
  const reset = () => {
    setCodeBox(undefined);
    again();
  };

  // With an inset of 47 the bar starts at 55. Its buttons are 40 high, so the hint at 48 below
  // that start leaves 8 free under them. What is drawn later lies on top: the cover that ends the
  // writing of a note spans the whole screen, but comes before the bar and the controls, so they
  // can still be pressed.
  const top = insets.top + 8;
  return (
    <FullView
      name="Photo of a meal"
      style={styles.screen}
      onLayout={({ nativeEvent }) => setScreen(nativeEvent.layout)}
    >
      <StatusBar style="light" />
      {module ? (
        <LiveView
          module={module}
          ref={camera}
          active={isFocused}
          flash={flash}
          onReady={() => setReady(true)}
          onCode={barcodes.on && isFraming && isFocused ? read : undefined}
        />
      ) : (
        isFraming && <Message text="Upload a photo of your meal." onPress={() => void upload()} />
      )}
      {module && (
        <>
          <View style={styles.topShade} />
          <View style={styles.bottomShade} />
        </>
      )}
      {isReady && isFraming && <FrameGuide box={guideBox(screen, insets)} />}
      {!isFraming && codeBox && <CodeOutline box={codeBox} />}
      {module && barcodes.on && barcodes.hint && isFraming && <BarcodeHint top={top + 48} />}

      {isWriting && (
        <Press
          aria-label="Done"
          tabIndex={-1}
          feedback={null}
          onPress={Keyboard.dismiss}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={[styles.topBar, { top }]}>
        <RoundButton icon="x" label="Close" onPress={close} />
        {module && (
          <View style={styles.switches}>
            <RoundButton
              struck
              icon="scan"
              label={barcodes.on ? 'Barcode scan on' : 'Barcode scan off'}
              on={barcodes.on}
              onPress={barcodes.toggle}
            />
            <RoundButton icon="zap" label="Flash" on={flash} onPress={() => setFlash(!flash)} />
          </View>
        )}
      </View>

      {isFraming ? (
        <FramingControls
          note={note}
          onNote={setNote}
          isWriting={isWriting}
          onWriting={setWriting}
          onSearch={() => {
            // Closed first, so that the search isn't stacked on the camera. The place goes along
            // as, for example, "slot=dinner&date=2026-03-03", and the day is left out if there is
            // none.
            close();
            router.push(`/fuel/search?${placeQuery(place)}`);
          }}
          onUpload={() => void upload()}
          shutter={module && { ready: isReady, busy: isSnapping, onPress: () => void snap() }}
        />
      ) : (
        <View style={styles.result}>
          <ResultSheet
            lookup={lookup}
            {...place}
            onAgain={reset}
            onPhoto={reset}
            onCode={find}
            onClose={close}
          />
        </View>
      )}
    </FullView>
  );
}

/**
 * Darkens the picture toward both edges, where light controls have to stand out against whatever
 * the camera sees. The lower one is stronger: over its 300 it reaches 0.62 after about 100 and
 * 0.84 at the very bottom.
 */
const [topShade, bottomShade] = [
  'linear-gradient(rgba(0,0,0,0.5), rgba(0,0,0,0))',
  'linear-gradient(rgba(0,0,0,0), rgba(0,0,0,0.62) 33%, rgba(0,0,0,0.84))',
];

/**
 * Each shade is given under two names of the same style, the experimental one for native and the
 * plain one for the web.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: filmColors.ground },
  topShade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 150,
    pointerEvents: 'none',
    experimental_backgroundImage: topShade,
    backgroundImage: topShade,
  },
  bottomShade: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 300,
    pointerEvents: 'none',
    experimental_backgroundImage: bottomShade,
    backgroundImage: bottomShade,
  },
  topBar: {
    position: 'absolute',
    left: 16,
    right: 16,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  switches: { flexDirection: 'row', gap: 12 },
  result: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
