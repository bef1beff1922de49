import { createCanvas } from './canvas';
import { type Drawable, drawFrame, H, W } from './drawing';

/** What a frame is painted from: the pictures' files, and what the phone's clip shows. */
export interface Painting {
  screen: Blob | null;
  camera: Blob | null;
  phone: VideoFrame | null;
  label: string;
}

/** None for a picture that can't be read. */
async function decode(file: Blob | null): Promise<VideoFrame | null> {
  if (!file) return null;
  const decoder = new ImageDecoder({ data: await file.arrayBuffer(), type: 'image/jpeg' });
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
    const { displayWidth: width, displayHeight: height } = picture;
    if (pixels.width !== width || pixels.height !== height) {
      pixels = new ImageData(width, height);
      context = createCanvas(width, height);
    }
    await picture.copyTo(pixels.data, { format: 'RGBA' });
    picture.close();
    context.putImageData(pixels, 0, 0);
    return { image: context.canvas, width, height };
  };
}

export function createPainter() {
  const [unpackScreen, unpackCamera] = [createUnpacker(), createUnpacker()];
  // In turn: drawing on one whose picture the encoder still holds would copy all of it first.
  const canvases = Array.from({ length: 4 }, () => createCanvas(W, H));
  let turn = 0;
  let last: Promise<unknown> = Promise.resolve();

  async function draw(screen: VideoFrame | null, camera: VideoFrame | null, { phone, label }: Painting) {
    const context = canvases[turn++ % canvases.length] as OffscreenCanvasRenderingContext2D;
    const scene = {
      screen: await unpackScreen(screen),
      camera: await unpackCamera(camera),
      phone: phone && { image: phone, width: phone.displayWidth, height: phone.displayHeight },
    };
    drawFrame(context, scene, label);
    phone?.close();
    return new VideoFrame(context.canvas, { timestamp: 0 });
  }

  /** Decodes at once, and draws one frame after another. */
  return (painting: Painting): Promise<VideoFrame> => {
    const decoded = Promise.all([decode(painting.screen), decode(painting.camera)]);
    const drawn = last.then(async () => draw(...(await decoded), painting));
    last = drawn.catch(() => {});
    return drawn;
  };
}
