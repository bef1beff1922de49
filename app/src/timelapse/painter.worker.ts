import { createPainter, type Painting } from './painting';
import { readFile } from './read-file';

const paint = createPainter();

addEventListener('message', ({ data }: MessageEvent<Painting>) => {
  paint(data)
    .then((frame) => postMessage(frame, { transfer: [frame] }))
    // The page hears of errors, but not of a promise that fails.
    .catch(reportError);
});
readFile(location.href).then((ownScript) => postMessage(!!ownScript));
