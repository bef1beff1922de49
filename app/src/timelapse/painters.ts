import { createPainter, type Painting } from './painting';

/** So many that the encoder always has a frame waiting, and two processors are left. */
const PAINTERS = Math.min(6, Math.max(1, navigator.hardwareConcurrency - 2));

interface Waiting {
  resolve: (frame: VideoFrame) => void;
  reject: (error: Error) => void;
}

type Paint = ReturnType<typeof createPainter>;

async function startPainter(): Promise<Paint> {
  const worker = new Worker('painter.js');
  await new Promise<void>((resolve, reject) => {
    worker.onmessage = ({ data: readsFiles }: MessageEvent<boolean>) => (readsFiles ? resolve() : reject());
    worker.onerror = reject;
  });

  const waiting: Waiting[] = [];
  worker.onmessage = ({ data }: MessageEvent<VideoFrame>) => waiting.shift()?.resolve(data);
  worker.onerror = ({ message }) => {
    for (const { reject } of waiting.splice(0)) reject(new Error(message));
  };
  return (painting: Painting) =>
    new Promise((resolve, reject) => {
      waiting.push({ resolve, reject });
      worker.postMessage(painting, painting.phone ? [painting.phone.frame] : []);
    });
}

/** Paints in several threads, since reading and drawing a frame can take longer than encoding it. */
export async function startPainters(): Promise<Paint> {
  // A page that gets no threads, or none that may read files, paints by itself.
  const starting = await Promise.allSettled(Array.from({ length: PAINTERS }, startPainter));
  const threads = starting.flatMap((started) => (started.status === 'fulfilled' ? started.value : []));
  const painters = threads.length ? threads : [createPainter()];
  let turn = 0;
  return (painting) => (painters[turn++ % painters.length] as Paint)(painting);
}
