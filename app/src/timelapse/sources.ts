import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { within } from '@brovik/shared';
import type { HiddenPage, Shell } from '../shell/shell';

const SCREEN = { width: 1440, height: 900, quality: 72 };
const GRAB_MS = 5000;
const SCREEN_SETTINGS = 'x-apple.systempreferences:com.apple.preference.security?Privacy_ScreenCapture';

/** A picture that fails or doesn't come in time is left out, so that filming goes on. */
const inTime = async <Picture>(picture: Promise<Picture>) =>
  (await within(
    GRAB_MS,
    picture.catch(() => null),
  )) ?? null;

export type Sources = ReturnType<typeof createSources>;

/** What a film is made from: pictures of the screen, and of the person through a hidden page's camera. */
export function createSources(shell: Shell) {
  let cameraPage: HiddenPage | null = null;
  let openingCamera = false;
  /** Until the user chooses the camera anew. */
  let cameraDenied = false;
  /** The open camera gives no picture: where the system asks nobody, it may be refused all the same. */
  let cameraBlind = false;
  let askedScreen = false;

  const mayFilm = async () => {
    if (await shell.askForCamera().catch(() => false)) return true;
    cameraDenied = true;
    shell.notify({
      title: "Brovik can't film you",
      body: 'Allow Brovik in System Settings › Privacy & Security › Camera.',
    });
    return false;
  };

  return {
    get cameraOpen() {
      return !openingCamera && !!cameraPage && !cameraPage.closed;
    },

    get cameraFails() {
      return cameraDenied || cameraBlind;
    },
    get screenFails() {
      return shell.screenPermission() === 'denied';
    },
    tryAgain() {
      if (cameraBlind) this.closeCamera();
      cameraDenied = false;
      askedScreen = false;
    },

    /** Asks the system first; `wanted` tells whether the camera is still to be opened after that. */
    async openCamera(wanted: () => boolean) {
      if (this.cameraOpen || openingCamera || cameraDenied) return;
      openingCamera = true;
      try {
        if (!(await mayFilm()) || !wanted()) return;
        cameraPage = shell.createHiddenPage({ width: 640, height: 360 });
        await cameraPage.load(pathToFileURL(join(shell.files, 'camera.html')).href).catch(() => {});
      } finally {
        openingCamera = false;
      }
    },

    closeCamera() {
      cameraPage?.close();
      cameraPage = null;
      cameraBlind = false;
    },

    async grabCamera(): Promise<Buffer | null> {
      const page = cameraPage;
      const picture = page && (await inTime(page.call('grab')));
      if (page === cameraPage) cameraBlind = !!page && !picture;
      return typeof picture === 'string' ? Buffer.from(picture, 'base64') : null;
    },

    grabScreen: () => inTime(shell.captureScreen(SCREEN)),

    /** Once, until the user chooses anew. Where the system has not been asked yet, the first picture makes it ask. */
    checkScreenPermission() {
      if (askedScreen) return;
      askedScreen = true;
      if (shell.screenPermission() !== 'denied') return;
      shell.notify({
        title: "Brovik can't film your screen",
        body: 'Allow Brovik in System Settings › Privacy & Security › Screen Recording, then restart Brovik.',
        onClick: () => void shell.openUrl(SCREEN_SETTINGS),
      });
    },
  };
}
