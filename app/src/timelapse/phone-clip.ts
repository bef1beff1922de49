import { within } from '@brovik/shared';
import { BufferSource, Input, MP4, QTFF, VideoSampleSink } from 'mediabunny';
import { fileUrl, readFile } from './read-file';

const PATIENCE_MS = 8000;

/** A picture as it lies in the clip, and how it is shown: turned clockwise by so many degrees, then flipped. */
export interface ClipPicture {
  frame: VideoFrame;
  rotation: number;
  flip: boolean;
}

/**
 * What the phone's clip shows at so many moments, evenly spread; null when it can't be shown. One that fails or
 * stalls on the way is over.
 */
export async function openPhoneClip(path: string, moments: number) {
  const clip = pictures(path, moments);
  const next = async () => {
    const read = clip.next().catch(() => undefined);
    return (await within(PATIENCE_MS, read))?.value ?? null;
  };
  let coming = next();
  if (!(await coming)) return null;

  return async (): Promise<ClipPicture | null> => {
    const picture = await coming;
    if (picture) coming = next();
    return picture;
  };
}

async function* pictures(path: string, moments: number): AsyncGenerator<ClipPicture | null, void> {
  const file = await readFile(fileUrl(path));
  if (!file) return;
  const clip = new Input({ formats: [MP4, QTFF], source: new BufferSource(file) });
  const track = await clip.getPrimaryVideoTrack();
  if (!track) return;
  const [start, end] = [await track.getFirstTimestamp(), await track.computeDuration()];
  const times = Array.from({ length: moments }, (_, i) => start + ((i + 0.5) / moments) * (end - start));
  for await (const sample of new VideoSampleSink(track).samplesAtTimestamps(times)) {
    yield sample && { frame: sample.toVideoFrame(), rotation: sample.rotation, flip: sample.flip };
    sample?.close();
  }
}
