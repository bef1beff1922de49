import { createCanvas, jpegOf } from '../src/timelapse/canvas';
import { H, W } from '../src/timelapse/drawing';
import { createEncoder } from '../src/timelapse/encoder';

/** What the bench of composing needs of a page: pictures to compose, and the encoder without what precedes it. */
function write(width: number, height: number, seed: number) {
  const context = createCanvas(width, height);
  context.fillStyle = '#fff';
  context.fillRect(0, 0, width, height);
  context.font = '15px sans-serif';
  for (let y = 20; y < height; y += 20) {
    context.fillStyle = `hsl(${seed * 9} 60% ${y % 50}%)`;
    context.fillText(`${y * seed} locked in and writing, line after line `.repeat(5), 10, y);
  }
  return context.canvas;
}

const picture = (width: number, height: number, seed: number) =>
  jpegOf(write(width, height, seed), width, height, 0.72);

/** How many milliseconds the encoder takes for so many frames. */
async function encode(count: number) {
  const frames = Array.from({ length: 12 }, (_, n) => write(W, H, n));
  const encoder = await createEncoder();
  const started = performance.now();
  for (let i = 0; i < count; i++) await encoder.emit(frames[i % frames.length] as OffscreenCanvas);
  await encoder.finish();
  return performance.now() - started;
}

Object.assign(globalThis, { picture, encode });
