/*
 * Fills the screen with the back camera's picture once the user has allowed it, and until then
 * shows how to do so. It passes on the codes that the camera reads, each with its place in the
 * form of a box. The message that asks for the permission is exported, so that a screen without a
 * camera can show its own words in the same place.
 */
import type { CameraView as CameraViewType } from 'expo-camera';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import type { cameraModule } from '@/native/camera';
import { openAppSettings } from '@/native/links';
import { BrovikIcon, Btn, filmColors, Press, T } from '@/ui';

import { BARCODE_TYPES } from '../../barcode/lookup';
import { CONTROLS_HEIGHT } from './framing-controls';
import type { Box } from './guide-box';

/**
 * The module where there is one; whoever renders the view has to rule out its absence first.
 */
export type CameraModule = NonNullable<ReturnType<typeof cameraModule>>;
export type CameraRef = CameraViewType;

type LiveViewProps = {
  module: CameraModule;
  ref: Ref<CameraRef>;
  active: boolean;
  flash: boolean;
  onReady: () => void;
  /** Gets each code with its place, where that is known. Absent while none is to be read. */
  onCode?: (code: string, box?: Box) => void;
};

/** What the back camera sees, or the way to let it. */
export function LiveView({ module, ref, active, flash, onReady, onCode }: LiveViewProps) {
  // One of the module's hooks is called here, so the module has to stay the same for as long as
  // the view is mounted.
  const { CameraView, useCameraPermissions } = module;
  const [permission, request] = useCameraPermissions();
  // Not known yet: nothing is shown, so that the request doesn't flash up for who has long allowed
  // it.
  if (!permission) return null;
  // Once the system no longer lets the app ask, a button that asks would do nothing, and only the
  // settings help.
  if (!permission.granted) {
    return (
      <Message text="Brovik needs the camera to snap your meals.">
        {permission.canAskAgain ? (
          <Btn label="Allow camera" onPress={() => void request()} />
        ) : (
          <>
            <T v="sub" center style={styles.faint}>
              Turn it on in Settings, or upload a photo.
            </T>
            <Btn kind="secondary" label="Open Settings" onPress={openAppSettings} />
          </>
        )}
      </Message>
    );
  }
  // Origin and size are merged into one box: 40, 300 and 200 by 90 give x 40, y 300, width 200,
  // height 90. Missing bounds or a width of 0 count as no known place, and the code is passed on
  // without a box.
  return (
    <CameraView
      ref={ref}
      facing="back"
      active={active}
      flash={flash ? 'on' : 'off'}
      style={StyleSheet.absoluteFill}
      onCameraReady={onReady}
      barcodeScannerSettings={{ barcodeTypes: [...BARCODE_TYPES] }}
      onBarcodeScanned={
        onCode &&
        (({ data, bounds }) =>
          onCode(data, bounds?.size.width > 0 ? { ...bounds.origin, ...bounds.size } : undefined))
      }
    />
  );
}

type MessageProps = { text: string; onPress?: () => void; children?: React.ReactNode };

/** Words in the middle of the dark, and what can be done about them. */
export function Message({ text, onPress, children }: MessageProps) {
  // The same words stand alone or inside the button, depending on whether there is something to
  // press.
  const words = (
    <T center style={styles.ink}>
      {text}
    </T>
  );
  // The two spacers share the free height equally and so center the words, until the lower one
  // reaches its minimum; from there on only the upper one shrinks.
  return (
    <View style={styles.message}>
      <View style={styles.above} />
      <View style={styles.middle}>
        {onPress ? (
          <Press onPress={onPress} style={styles.button} pressedStyle={styles.pressed}>
            <BrovikIcon name="image" size={40} color={filmColors.ink} />
            {words}
          </Press>
        ) : (
          words
        )}
        {children}
      </View>
      <View style={styles.below} />
    </View>
  );
}

const styles = StyleSheet.create({
  message: { ...StyleSheet.absoluteFill, paddingHorizontal: 32 },
  middle: { gap: 16 },
  above: { flex: 1 },
  // In a low window the words make way for the controls.
  below: { flex: 1, minHeight: CONTROLS_HEIGHT },
  button: {
    alignSelf: 'center',
    alignItems: 'center',
    gap: 16,
    padding: 12,
    borderRadius: 24,
    outlineColor: filmColors.ink,
  },
  pressed: { opacity: 0.6 },
  ink: { color: filmColors.ink },
  faint: { color: filmColors.faintInk },
});
