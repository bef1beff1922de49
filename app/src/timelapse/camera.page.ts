import { find } from '../pages/dom';
import { jpegOf } from './canvas';

const video = find<HTMLVideoElement>('camera');

async function openCamera() {
  video.srcObject = await navigator.mediaDevices.getUserMedia({
    video: { width: { ideal: 1280 }, height: { ideal: 720 } },
  });
  await video.play();
}

const ready = openCamera();
// Every grab tells of it.
ready.catch(() => {});

/** What the camera sees now, as a JPEG in base64. */
async function grab(): Promise<string | null> {
  await ready;
  const { videoWidth, videoHeight } = video;
  return videoWidth ? jpegOf(video, videoWidth, videoHeight, 0.75) : null;
}

Object.assign(globalThis, { grab });
