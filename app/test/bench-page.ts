import { createCanvas, jpegOf } from '../src/timelapse/canvas';
import { createEncoder } from '../src/timelapse/encoder';
import type { ComposeJob, Picture } from '../src/timelapse/film';
import { createPainter } from '../src/timelapse/painting';

/** What the bench of composing needs of a page: pictures to compose, and the encoder without what precedes it. */
const pictures = {
  /** A page that is being written, beside a list of others. */
  screen(seed: number) {
    const context = createCanvas(1440, 900);
    context.fillStyle = '#fff';
    context.fillRect(0, 0, 1440, 900);
    context.fillStyle = '#20242c';
    context.fillRect(0, 0, 300, 900);
    context.font = '15px sans-serif';
    for (let line = 0; line < 36; line++) {
      context.fillStyle = '#c8ccd4';
      context.fillText(`Chapter ${line + seed}`, 24, 30 + 24 * line);
      context.fillStyle = '#222';
      if (line % 7)
        context.fillText(
          `${line * seed} locked in and writing, line after line `.repeat(3),
          400,
          30 + 24 * line,
        );
    }
    return context.canvas;
  },
  /** Somebody in front of a wall, in the noise of a small camera. */
  camera(seed: number) {
    const [width, height] = [1280, 720];
    const context = createCanvas(width, height);
    const light = context.createRadialGradient(600 + seed, 360, 60, 640, 400, 700);
    for (const [at, color] of ['#e0b090', '#a07058', '#40506a', '#202830'].entries())
      light.addColorStop(at / 3, color);
    context.fillStyle = light;
    context.fillRect(0, 0, width, height);
    const image = context.getImageData(0, 0, width, height);
    for (let i = 0; i < image.data.length; i++) image.data[i] = (image.data[i] ?? 0) + 10 * Math.random() - 5;
    context.putImageData(image, 0, 0);
    return context.canvas;
  },
};

function picture(kind: keyof typeof pictures, seed: number) {
  const canvas = pictures[kind](seed);
  return jpegOf(canvas, canvas.width, canvas.height, 0.75);
}

/** How many milliseconds the encoder takes for so many frames that are painted already. */
async function encode(count: number, films: Picture[]) {
  const paint = createPainter();
  const frames: VideoFrame[] = [];
  for (const film of films)
    frames.push(await paint({ ...film, phone: null, label: 'BROVIK · 1h locked in' }));
  const encoder = await createEncoder();
  const started = performance.now();
  for (let i = 0; i < count; i++) await encoder.emit(frames[i % frames.length] as VideoFrame);
  await encoder.finish();
  return performance.now() - started;
}

/** The share of the time in which the encoder has a frame waiting, from here until it is asked for. */
function watchEncoder() {
  const { encode } = VideoEncoder.prototype;
  let [all, waiting, encoder] = [0, 0, null as VideoEncoder | null];
  VideoEncoder.prototype.encode = function (...frame) {
    encoder = this;
    encode.apply(this, frame);
  };
  setInterval(() => {
    all++;
    if (encoder?.encodeQueueSize) waiting++;
  }, 5);
  return () => waiting / all;
}

/** Composes in this page, and tells how long it took and how busy that kept the encoder. */
async function measure(job: ComposeJob) {
  const { compose } = globalThis as unknown as { compose(job: ComposeJob): Promise<unknown> };
  const encoderBusy = watchEncoder();
  const started = performance.now();
  await compose(job);
  return { ms: performance.now() - started, encoderBusy: encoderBusy() };
}

Object.assign(globalThis, { picture, encode, measure });
