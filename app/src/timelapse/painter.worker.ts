import { createPainter, type Painting } from './painting';

const paint = createPainter();

addEventListener('message', async ({ data }: MessageEvent<Painting>) => {
  const frame = await paint(data);
  postMessage(frame, { transfer: [frame] });
});
postMessage('ready');
