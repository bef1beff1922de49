import type * as Camera from 'expo-camera';

/** The phone's camera: its view, and the permission to use it. Nothing in a build without one. */
export function cameraModule(): Pick<typeof Camera, 'CameraView' | 'useCameraPermissions'> | undefined {
  try {
    return require('expo-camera') as typeof Camera;
  } catch {
    return undefined;
  }
}
