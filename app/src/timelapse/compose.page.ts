/*
 * Turns a job of picture paths and pauses into one MP4 and a poster, both as base64. Painting runs
 * ahead of the film, while the finished frames go to the encoder strictly in the order of the
 * shots. The function is put on the global object, where the app calls it by name.
 */
import { asBase64, createCanvas, jpegOf } from './canvas';
import { drawPause, H, W } from './drawing';
import { createEncoder } from './encoder';
import type { ComposeJob, ComposeResult, Picture } from './film';
import { startPainters } from './painters';
import { openPhoneClip } from './phone-clip';
import { fileUrl, readFile } from './read-file';
import { FPS, planVideo, type Shot } from './video-plan';

/** Frames that are painted before their turn. */
const AHEAD = 12;

/** One picture may be missing; a video without any would only replace what can still be saved. */
async function checkPictures(shots: Shot[]) {
  // The first picture that can be read ends the search, so a long film normally costs one read
  // here.
  for (const shot of shots) {
    const path = 'picture' in shot && (shot.picture.s ?? shot.picture.c);
    if (path && (await readFile(fileUrl(path)))) return;
  }
  throw new Error("The film's pictures can't be read.");
}

/** Makes one upright video of a lock-in; null when there is too little to show. */
async function compose(job: ComposeJob): Promise<ComposeResult | null> {
  const shots = planVideo(job.frames);
  if (!shots) return null;
  await checkPictures(shots);
  const moments = shots.filter((shot) => 'picture' in shot).length;
  const [encoder, paint, phone] = await Promise.all([
    createEncoder(),
    startPainters(),
    job.phone ? openPhoneClip(job.phone, moments) : null,
  ]);
  const card = createCanvas(W, H);
  let film: VideoFrame | undefined;
  let poster = '';

  async function show(shot: Shot, painted?: Promise<VideoFrame>) {
    if (painted) {
      // The last painted frame stays open until a new one is due: repeated pictures and pause
      // cards still draw from it.
      film?.close();
      film = await painted;
    }
    if (!film) return;
    if ('pause' in shot) {
      drawPause(card, film, shot.pause, job.label);
      // As many copies as there are frames in a second, so each pause lasts one second.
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
    // With a phone clip even a repeated picture is painted anew, since the clip has moved on.
    if ('picture' in shot && (phone || shot.picture !== newest)) {
      newest = shot.picture;
      painted = paint({ ...newest, phone: (await phone?.()) ?? null, label: job.label });
    }
    coming.push(() => show(shot, painted));
    // The 13th shot queued makes the first one show, so at most 12 stay waiting.
    if (coming.length > AHEAD) await coming.shift()?.();
  }
  for (const next of coming) await next();
  const { file, durationSec } = await encoder.finish();
  return { mp4: await asBase64(new Blob([file])), poster, durationSec };
}

Object.assign(globalThis, { compose });
