import { createCanvas } from './canvas';
import { type Drawable, drawFrame, H, W } from './drawing';

/** What a frame is painted from: the pictures' files, and what the phone's clip shows. */
export interface Painting {
  screen: Blob | null;
  camera: Blob | null;
  phone: VideoFrame | null;
  label: string;
}

/** Decodes into memory that is used again: a film has hundreds of pictures, all of one size. */
function createReader() {
  let pixels = new ImageData(1, 1);
  let context = createCanvas(1, 1);

  /** None for a picture that can't be read. */
  return async (file: Blob | null): Promise<Drawable | null> => {
    if (!file) return null;
    const decoder = new ImageDecoder({ data: await file.arrayBuffer(), type: 'image/jpeg' });
    try {
      const { image } = await decoder.decode();
      const { displayWidth: width, displayHeight: height } = image;
      if (pixels.width !== width || pixels.height !== height) {
        pixels = new ImageData(width, height);
        context = createCanvas(width, height);
      }
      await image.copyTo(pixels.data, { format: 'RGBA' });
      image.close();
      context.putImageData(pixels, 0, 0);
      return { image: context.canvas, width, height };
    } catch {
      return null;
    } finally {
      decoder.close();
    }
  };
}

export function createPainter() {
  const [readScreen, readCamera] = [createReader(), createReader()];
  // In turn: drawing on one whose picture the encoder still holds would copy all of it first.
  const canvases = Array.from({ length: 4 }, () => createCanvas(W, H));
  let turn = 0;
  let last: Promise<unknown> = Promise.resolve();

  async function paint({ screen, camera, phone, label }: Painting) {
    const pictures = await Promise.all([readScreen(screen), readCamera(camera)]);
    const clip = phone && { image: phone, width: phone.displayWidth, height: phone.displayHeight };
    const context = canvases[turn++ % canvases.length] as OffscreenCanvasRenderingContext2D;
    drawFrame(context, { screen: pictures[0], camera: pictures[1], phone: clip }, label);
    phone?.close();
    return new VideoFrame(context.canvas, { timestamp: 0 });
  }

  /** One after another, so that frames come in the order in which they were asked for. */
  return (painting: Painting): Promise<VideoFrame> => {
    const painted = last.then(() => paint(painting));
    last = painted.catch(() => {});
    return painted;
  };
}
