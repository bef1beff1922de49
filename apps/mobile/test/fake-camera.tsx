/*
 * Plays the camera module for tests through one shared object. A test sets the permission and
 * picture there, and the drawn view writes back whether it is active and how to hand it a barcode.
 * That state outlives a render, so a test must reset what it changed.
 */
import { useEffect, useImperativeHandle } from 'react';

import type { CameraModule, CameraRef } from '../src/food/photo/camera/live-view';

/** A phone's camera in a test's hand: `vi.mock('@/native/camera', () => import('../../test/fake-camera'))`. */
export const camera = {
  allowed: true,
  /** What the view was last given. */
  active: false,
  picture: { uri: 'file:///plate.jpg', width: 3000, height: 4000 },
  /** Holds a barcode before it. */
  show: (_code: string) => {},
};

export const cameraModule = () =>
  ({
    useCameraPermissions: () => [
      { granted: camera.allowed, canAskAgain: true },
      async () => {
        // A plain field, not React state: the grant shows only when the component next renders.
        camera.allowed = true;
      },
    ],
    CameraView: FakeView,
  }) as unknown as CameraModule;

type FakeViewProps = React.ComponentProps<CameraModule['CameraView']> & {
  ref?: React.Ref<Partial<CameraRef>>;
};

function FakeView({ ref, active = true, onCameraReady, onBarcodeScanned }: FakeViewProps) {
  useImperativeHandle(ref, () => ({ takePictureAsync: async () => camera.picture }) as never);
  useEffect(() => onCameraReady?.(), []);
  camera.active = active;
  // Set anew at each render, so a scan reaches the newest handler, or nobody if none was given.
  camera.show = (data) => onBarcodeScanned?.({ data } as never);
  return <div role="img" aria-label="Camera" />;
}
