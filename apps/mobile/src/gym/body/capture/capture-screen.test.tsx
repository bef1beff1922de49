/*
 * Runs the body scan's capture screen against a fake camera, backend and photo store, with a clock
 * that the tests move by hand. The camera notes the second of each shot, so a test can check when
 * pictures were taken as well as how many. The first test follows a run through a pause, a
 * failure, a retake and leaving. The second ends the app after a run and follows the saved
 * pictures through to scoring.
 */
import type { BodyScanUpload } from '@brovik/shared';
import { act, fireEvent, screen } from '@testing-library/react';
import { type Ref, useImperativeHandle } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { accountRoutes } from '../../../../test/account';
import { fakeBackend } from '../../../../test/fake-backend';
import { allKept } from '../../../../test/fake-kept-photos';
import { restartApp } from '../../../../test/fresh-app';
import { renderRoutes } from '../../../../test/routes';
import { NewScanScreen } from '../check-in/new-screen';
import { CaptureScreen } from './capture-screen';

/** The phone's camera: the seconds at which it took pictures, and whether the next one fails. */
const camera = vi.hoisted(() => ({ shots: [] as number[], fails: false }));
/**
 * Without a zone this is read as local time, so the scan's date is 2026-03-02 wherever the tests
 * run.
 */
const START = Date.parse('2026-03-02T18:00:00');

vi.mock('@/native/kept-photos', () => import('../../../../test/fake-kept-photos'));
vi.mock('@/api/media', async (original) => ({
  ...(await original<object>()),
  // The suffix marks what went through here, which the check of the upload relies on.
  preparePhoto: async (uri: string) => `${uri} as a JPEG`,
}));
// Vitest lifts vi.mock above the imports, so what its factories share with the tests has to come
// from vi.hoisted.
vi.mock('@/native/camera', () => ({
  cameraModule: () => ({
    useCameraPermissions: () => [{ granted: true }],
    CameraView({ ref }: { ref: Ref<object> }) {
      useImperativeHandle(ref, () => ({
        async takePictureAsync() {
          if (camera.fails) throw new Error('The camera is busy.');
          // The push returns the new length, so pictures are numbered from 1 in the order they
          // were taken. A failed attempt takes no number.
          const uri = `picture ${camera.shots.push((Date.now() - START) / 1000)}`;
          return { uri };
        },
      }));
      return null;
    },
  }),
}));

let backend: ReturnType<typeof fakeBackend>;
beforeEach(async () => {
  localStorage.clear();
  // Changes the object in place, since the mock holds on to this very one.
  Object.assign(camera, { shots: [], fails: false });
  backend = fakeBackend({ ...accountRoutes('ann'), '/v2/gym/scans': { scans: [] } });
  await useStore.getState().bootstrap();
  await useStore.getState().phoneVerify('5550100', '123456');
  // Comes last, so that starting up and signing in run on real timers.
  vi.useFakeTimers({ now: START });
});
afterEach(() => void vi.useRealTimers());

/**
 * Goes a second at a time, so that React renders and its effects run before the next second. A
 * timer set by such a render then starts on time.
 */
const pass = async (seconds: number) => {
  for (let s = 0; s < seconds; s++) await act(() => vi.advanceTimersByTimeAsync(1000));
};
/** While nothing counts down. */
const wait = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const start = (flex = '') =>
  renderRoutes({ './gym/scan/capture.tsx': { default: CaptureScreen } }, `/gym/scan/capture?flex=${flex}`);

test('a run takes each picture at its time, waits where one fails, and takes one again', async () => {
  const { unmount } = start('frontFlex');
  await pass(3);
  press('Pause');
  await wait(60);
  screen.getByText('7');
  press('Resume');
  // Seven seconds were left of the first ten, and the next pictures follow at five each. The run
  // paused at 3 and resumed at 63, which gives shots at 70, 75 and 80.
  await pass(7 + 5 + 5);
  screen.getByText('Turn a quarter to your right');
  camera.fails = true;
  // The fourth picture is due at 85 and fails. The run then stands at a fresh count of 10 until it
  // is resumed, so the picture comes at 95 and the flex pose eight seconds later, at 103.
  await pass(5);
  screen.getByText('10');
  camera.fails = false;
  press('Resume');
  await pass(10 + 8);
  expect(camera.shots).toEqual([70, 75, 80, 95, 103]);

  screen.getByText('Check your photos');
  press('Back photo. Open full screen');
  press('Retake the Back photo');
  screen.getByText('Back to the camera. Arms relaxed at your sides.');
  await pass(10);
  screen.getByText('Check your photos');
  expect(camera.shots.slice(5)).toEqual([113]);

  // Whoever leaves a run leaves nothing of it behind.
  expect(allKept()).toHaveLength(5);
  // Five were kept although six were taken, as the retake replaced the first back photo. The
  // timers are run out so that removal has time to finish.
  unmount();
  await vi.runAllTimersAsync();
  expect(allKept()).toEqual([]);
});

test('a run that the phone ends is found again, by its own account alone, and can be scored', async () => {
  renderRoutes(
    {
      './gym/scan/new.tsx': { default: NewScanScreen },
      './gym/scan/capture.tsx': { default: CaptureScreen },
    },
    '/gym/scan/new',
  );
  fireEvent.click(screen.getByRole('switch', { name: 'Flex poses' }));
  press('Start');
  await pass(10 + 5 + 2);
  press('Pause');
  await wait(60);
  press('Resume');
  // Both flex poses make six pictures in all. The pause fell two seconds into the third one's
  // five, so three are left, and the two flex poses take eight each.
  await pass(3 + 5 + 8 + 8);
  press('Left side photo. Open full screen');
  press('Retake the Left side photo');
  await pass(10);
  expect(camera.shots).toHaveLength(7);
  // From here the timers are real and only the date is set, to an hour after the start.
  vi.useRealTimers();
  vi.setSystemTime(START + 3_600_000);

  const app = await restartApp();
  await app.useStore.getState().bootstrap();
  // Imported after the restart so that it goes with the new app. The useStore at the top of the
  // file belongs to the run before.
  const { useScans } = await import('../scan-store');
  const scans = useScans.getState;
  // Another account signs in on the same phone first and must find nothing.
  Object.assign(backend.routes, accountRoutes('ben'));
  await app.useStore.getState().phoneVerify('5550101', '123456');
  await scans().refresh();
  expect(scans().saved).toBeUndefined();

  Object.assign(backend.routes, accountRoutes('ann'));
  await app.useStore.getState().phoneVerify('5550100', '123456');
  await scans().refresh();
  // The retaken left side keeps its place, as the order is that of the poses and not of the shots.
  expect(scans().saved).toMatchObject({
    date: '2026-03-02',
    poses: ['front', 'left', 'back', 'right', 'frontFlex', 'backFlex'],
  });
  localStorage.setItem('brovik.aiPhotoConsent', '1');
  backend.routes['POST /v2/gym/scans'] = ({ body }) => ({
    scan: { id: 's1', date: (body as BodyScanUpload).date },
  });
  await scans().scoreSaved();
  // Picture 7 is the retake, in place of picture 2.
  expect(backend.requests.at(-1)?.body).toEqual({
    date: '2026-03-02',
    front: 'picture 1 as a JPEG',
    left: 'picture 7 as a JPEG',
    back: 'picture 3 as a JPEG',
    right: 'picture 4 as a JPEG',
    frontFlex: 'picture 5 as a JPEG',
    backFlex: 'picture 6 as a JPEG',
  });
  expect(scans()).toMatchObject({ saved: undefined, scans: [{ id: 's1' }] });
  // Once scored, the pictures stay on the phone under the account and the id that the backend gave
  // the scan.
  expect(allKept()).toEqual(
    ['back', 'backFlex', 'front', 'frontFlex', 'left', 'right'].map((pose) => `ann/scan.s1.${pose}`),
  );
});
