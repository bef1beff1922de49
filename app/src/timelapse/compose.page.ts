import { find } from '../pages/dom';
import { createCanvas, drawFrame, drawPause, H, W } from './drawing';
import { createEncoder, MOST_WAITING } from './encoder';
import type { ComposeJob, ComposeResult, Picture } from './film';
import { fileUrl, loadImg } from './images';
import { jpegOf } from './jpeg';
import { FPS, planVideo } from './video-plan';

const PHONE_LOAD_MS = 8000;
const PHONE_SEEK_MS = 1500;
/** Pictures that load while others are drawn. */
const AHEAD = 4;

const phone = find<HTMLVideoElement>('phone');

/** Whether the event comes before time is up. */
function within(ms: number, event: string, start: () => void) {
  return new Promise<boolean>((resolve) => {
    phone.addEventListener(event, () => resolve(true), { once: true });
    phone.addEventListener('error', () => resolve(false), { once: true });
    setTimeout(() => resolve(false), ms);
    start();
  });
}

const loadPhone = (file: string) =>
  within(PHONE_LOAD_MS, 'loadeddata', () => {
    phone.src = fileUrl(file);
  });

const seek = (seconds: number) =>
  within(PHONE_SEEK_MS, 'seeked', () => {
    phone.currentTime = seconds;
  });

function asBase64(file: ArrayBuffer) {
  const reader = new FileReader();
  return new Promise<string>((resolve, reject) => {
    reader.onload = () => resolve(String(reader.result).replace(/^[^,]*,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(new Blob([file]));
  });
}

/**
 * Canvases to draw on in turn. One whose picture the encoder still holds would be copied whole as soon as
 * something is drawn on it, which takes several times as long as the drawing.
 */
function createCanvases() {
  const canvases = Array.from({ length: MOST_WAITING + 2 }, () => createCanvas(W, H));
  let turn = 0;
  return () => canvases[turn++ % canvases.length] as CanvasRenderingContext2D;
}

/** Makes one upright video of a lock-in; null when there is too little to show. */
async function compose(job: ComposeJob): Promise<ComposeResult | null> {
  const shots = planVideo(job.frames);
  if (!shots) return null;
  const phoneOn = !!job.phone && (await loadPhone(job.phone));
  const encoder = await createEncoder();
  const nextCanvas = createCanvases();
  /** The pictures still to come, from the one that shows. */
  const coming = [...new Set(shots.flatMap((shot) => ('picture' in shot ? [shot.picture] : [])))];
  let drawn: Picture | null = null;
  let film = nextCanvas();
  let poster = '';

  async function draw(picture: Picture, progress: number) {
    if (phoneOn) await seek(progress * phone.duration);
    else if (picture === drawn) return;
    coming.splice(0, coming.indexOf(picture));
    const [now] = coming.slice(0, AHEAD).map(({ s, c }) => Promise.all([loadImg(s), loadImg(c)]));
    const [screen = null, camera = null] = (await now) ?? [];
    const { videoWidth: width, videoHeight: height } = phone;
    const clip = phoneOn && width ? { image: phone, width, height } : null;
    film = nextCanvas();
    drawFrame(film, { screen, camera, phone: clip }, job.label);
    drawn = picture;
  }

  for (const shot of shots) {
    if ('pause' in shot) {
      const card = nextCanvas();
      drawPause(card, film.canvas, shot.pause, job.label);
      for (let i = 0; i < FPS; i++) await encoder.emit(card.canvas);
      continue;
    }
    await draw(shot.picture, shot.progress);
    if (shot.poster) poster = jpegOf(film.canvas, 0.82);
    await encoder.emit(film.canvas);
  }
  const { file, durationSec } = await encoder.finish();
  return { mp4: await asBase64(file), poster, durationSec };
}

Object.assign(globalThis, { compose });
