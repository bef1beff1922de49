import { find } from '../pages/dom';
import { asBase64, createCanvas, jpegOf } from './canvas';
import { drawPause, H, W } from './drawing';
import { createEncoder } from './encoder';
import type { ComposeJob, ComposeResult, Picture } from './film';
import { startPainters } from './painters';
import { FPS, planVideo, type Shot } from './video-plan';

const PHONE_LOAD_MS = 8000;
const PHONE_SEEK_MS = 1500;
/** Frames that are painted before their turn. */
const AHEAD = 10;

const phone = find<HTMLVideoElement>('phone');

/** A file's address: its path may hold any character. */
function fileUrl(path: string) {
  const url = new URL('file:///');
  url.pathname = path.replaceAll('%', '%25');
  return url.href;
}

/** A file's content; null when it can't be read. */
function read(path: string | null) {
  if (!path) return null;
  return new Promise<Blob | null>((resolve) => {
    const request = new XMLHttpRequest();
    request.open('GET', fileUrl(path));
    request.responseType = 'blob';
    request.onloadend = () => resolve(request.response);
    request.send();
  });
}

/** Whether the phone's clip reports the event before time is up. */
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

/** Makes one upright video of a lock-in; null when there is too little to show. */
async function compose(job: ComposeJob): Promise<ComposeResult | null> {
  const shots = planVideo(job.frames);
  if (!shots) return null;
  const phoneOn = !!job.phone && (await loadPhone(job.phone));
  const [encoder, paint] = await Promise.all([createEncoder(), startPainters()]);
  const card = createCanvas(W, H);
  let film: VideoFrame | undefined;
  let poster = '';

  async function phoneAt(progress: number) {
    await seek(progress * phone.duration);
    return phone.videoWidth ? new VideoFrame(phone) : null;
  }

  async function paintPicture({ s, c }: Picture, clip: VideoFrame | null) {
    const [screen, camera] = await Promise.all([read(s), read(c)]);
    return paint({ screen, camera, phone: clip, label: job.label });
  }

  async function show(shot: Shot, painted?: Promise<VideoFrame>) {
    if (painted) {
      film?.close();
      film = await painted;
    }
    if (!film) return;
    if ('pause' in shot) {
      drawPause(card, film, shot.pause, job.label);
      for (let i = 0; i < FPS; i++) await encoder.emit(card.canvas);
      return;
    }
    if (shot.poster) poster = jpegOf(film, W, H, 0.82);
    await encoder.emit(film);
  }

  const coming: (() => Promise<void>)[] = [];
  let newest: Picture | undefined;
  for (const shot of shots) {
    let painted: Promise<VideoFrame> | undefined;
    if ('picture' in shot && (phoneOn || shot.picture !== newest)) {
      newest = shot.picture;
      painted = paintPicture(newest, phoneOn ? await phoneAt(shot.progress) : null);
    }
    coming.push(() => show(shot, painted));
    if (coming.length > AHEAD) await coming.shift()?.();
  }
  for (const next of coming) await next();
  const { file, durationSec } = await encoder.finish();
  return { mp4: await asBase64(new Blob([file])), poster, durationSec };
}

Object.assign(globalThis, { compose });
