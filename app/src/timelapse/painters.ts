import { createPainter, type Painting } from './painting';

/** Leaves processors for the encoder, and for the user. */
const PAINTERS = Math.min(4, Math.max(1, navigator.hardwareConcurrency - 2));

interface Waiting {
  resolve: (frame: VideoFrame) => void;
  reject: (error: Error) => void;
}

type Paint = ReturnType<typeof createPainter>;

async function startPainter(): Promise<Paint> {
  const worker = new Worker('painter.js');
  await new Promise((resolve, reject) => Object.assign(worker, { onmessage: resolve, onerror: reject }));

  const waiting: Waiting[] = [];
  worker.onmessage = ({ data }: MessageEvent<VideoFrame>) => waiting.shift()?.resolve(data);
  worker.onerror = ({ message }) => {
    for (const { reject } of waiting.splice(0)) reject(new Error(message));
  };
  return (painting: Painting) =>
    new Promise((resolve, reject) => {
      waiting.push({ resolve, reject });
      worker.postMessage(painting, painting.phone ? [painting.phone] : []);
    });
}

/** Paints in several threads, since reading and drawing a frame can take longer than encoding it. */
export async function startPainters(): Promise<Paint> {
  // A page that gets no threads paints by itself.
  const starting = Array.from({ length: PAINTERS }, () => startPainter().catch(() => createPainter()));
  const painters = await Promise.all(starting);
  let turn = 0;
  return (painting) => (painters[turn++ % painters.length] as Paint)(painting);
}
