import { createCanvas } from './canvas';
import { type Drawable, drawFrame, H, W } from './drawing';
import type { Picture } from './film';
import type { ClipPicture } from './phone-clip';
import { fileUrl, readFile } from './read-file';

/** What a frame is painted from: a picture of the film, and what the phone's clip shows. */
export interface Painting extends Picture {
  phone: ClipPicture | null;
  label: string;
}

/** For a bubble, a picture is decoded at half its size or so, which takes a third of the time. */
const BUBBLE_SIZE = { desiredWidth: 720, desiredHeight: 405 };

/** None for a picture that can't be read. */
async function decode(path: string | null, size?: typeof BUBBLE_SIZE): Promise<VideoFrame | null> {
  const data = path ? await readFile(fileUrl(path)) : null;
  if (!data?.byteLength) return null;
  const decoder = new ImageDecoder({ data, transfer: [data], type: 'image/jpeg', ...size });
  try {
    return (await decoder.decode()).image;
  } catch {
    return null;
  } finally {
    decoder.close();
  }
}

/** Makes decoded pictures ready to draw, in memory that is used again: a film's are all of one size. */
function createUnpacker() {
  let pixels = new ImageData(1, 1);
  let context = createCanvas(1, 1);

  return async (picture: VideoFrame | null): Promise<Drawable | null> => {
    if (!picture) return null;
    const { width, height } = picture.visibleRect ?? pixels;
    if (pixels.width !== width || pixels.height !== height) {
      pixels = new ImageData(width, height);
      context = createCanvas(width, height);
    }
    try {
      await picture.copyTo(pixels.data, { format: 'RGBA' });
      context.putImageData(pixels, 0, 0);
    } catch {
      // What can't be copied, like a phone's picture of more than 8 bits, can be drawn, though slowly.
      context.drawImage(picture, 0, 0, width, height);
    }
    picture.close();
    return { image: context.canvas, width, height };
  };
}

export function createPainter() {
  const [unpackScreen, unpackCamera, unpackPhone] = [createUnpacker(), createUnpacker(), createUnpacker()];
  // In turn: drawing on one whose picture the encoder still holds would copy all of it first.
  const canvases = Array.from({ length: 5 }, () => createCanvas(W, H));
  let turn = 0;
  let last: Promise<unknown> = Promise.resolve();

  async function draw(screen: VideoFrame | null, camera: VideoFrame | null, { phone, label }: Painting) {
    const context = canvases[turn++ % canvases.length] as OffscreenCanvasRenderingContext2D;
    const clip = await unpackPhone(phone?.frame ?? null);
    const scene = {
      screen: await unpackScreen(screen),
      camera: await unpackCamera(camera),
      phone: clip && { ...clip, rotation: phone?.rotation, flip: phone?.flip },
    };
    drawFrame(context, scene, label);
    return new VideoFrame(context.canvas, { timestamp: 0 });
  }

  /** Decodes at once, and draws one frame after another. */
  return (painting: Painting): Promise<VideoFrame> => {
    const decoded = Promise.all([
      decode(painting.s),
      decode(painting.c, painting.s ? BUBBLE_SIZE : undefined),
    ]);
    const drawn = last.then(async () => draw(...(await decoded), painting));
    last = drawn.catch(() => {});
    return drawn;
  };
}
