import { find } from '../pages/dom';
import { createCanvas, jpegOf } from './canvas';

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
  if (!videoWidth) return null;
  const picture = createCanvas(videoWidth, videoHeight);
  picture.drawImage(video, 0, 0);
  return jpegOf(picture, 0.75);
}

Object.assign(globalThis, { grab });
