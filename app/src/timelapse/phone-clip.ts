import { BufferSource, Input, MP4, QTFF, type VideoSample, VideoSampleSink } from 'mediabunny';
import { createCanvas } from './canvas';
import { fileUrl, readFile } from './read-file';

const LOAD_MS = 8000;

/** What the phone's clip shows at so many moments, evenly spread; null when it can't be shown in time. */
export async function openPhoneClip(path: string, moments: number) {
  const frames = pictures(path, moments);
  const read = () => frames.next().catch(() => null);
  let coming = read();
  const late = new Promise<null>((resolve) => setTimeout(resolve, LOAD_MS, null));
  if (!(await Promise.race([coming, late]))?.value) return null;

  return async (): Promise<VideoFrame | null> => {
    const frame = await coming;
    coming = read();
    return frame?.value ?? null;
  };
}

async function* pictures(path: string, moments: number) {
  const file = await readFile(fileUrl(path));
  if (!file) return;
  const clip = new Input({ formats: [MP4, QTFF], source: new BufferSource(file) });
  const track = await clip.getPrimaryVideoTrack();
  if (!track) return;
  const [start, end] = [await track.getFirstTimestamp(), await track.computeDuration()];
  const times = Array.from({ length: moments }, (_, i) => start + ((i + 0.5) / moments) * (end - start));
  for await (const sample of new VideoSampleSink(track).samplesAtTimestamps(times)) {
    yield sample && upright(sample);
    sample?.close();
  }
}

/** The picture, turned the way the clip says. */
function upright(sample: VideoSample) {
  if (!sample.rotation) return sample.toVideoFrame();
  const turned = createCanvas(sample.displayWidth, sample.displayHeight);
  sample.draw(turned, 0, 0);
  return new VideoFrame(turned.canvas, { timestamp: 0 });
}
