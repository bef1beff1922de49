import { createPainter, type Painting } from './painting';
import { readFile } from './read-file';

const paint = createPainter();

addEventListener('message', async ({ data }: MessageEvent<Painting>) => {
  const frame = await paint(data);
  postMessage(frame, { transfer: [frame] });
});
readFile(location.href).then((ownScript) => postMessage(!!ownScript));
