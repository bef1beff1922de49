/*
 * Encodes pictures as H.264 and collects them as an MP4 in memory. Pictures must be emitted one
 * after another in film order, as their times come from a running count, and finishing comes last
 * because it closes the encoder. Errors arrive in callbacks, so they are kept and thrown at the
 * next check.
 */
import { BufferTarget, EncodedPacket, EncodedVideoPacketSource, Mp4OutputFormat, Output } from 'mediabunny';
import { H, W } from './drawing';
import { FPS } from './video-plan';

const CODECS = { high: 'avc1.640028', baseline: 'avc1.42003e' };
const KEY_FRAME_EVERY = 60;
const MOST_WAITING = 8;

const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

async function configuration(): Promise<VideoEncoderConfig> {
  const common = { width: W, height: H, bitrate: 6_000_000, framerate: FPS };
  const high = { ...common, codec: CODECS.high };
  // A question that fails counts as a no, and the baseline codec is then taken without asking.
  const answer = await VideoEncoder.isConfigSupported(high).catch(() => null);
  return answer?.supported ? high : { ...common, codec: CODECS.baseline };
}

/** An H.264 video in an MP4 file that can be played while it loads. */
export async function createEncoder() {
  const target = new BufferTarget();
  const file = new Output({ target, format: new Mp4OutputFormat({ fastStart: 'in-memory' }) });
  const track = new EncodedVideoPacketSource('avc');
  file.addVideoTrack(track, { frameRate: FPS });
  await file.start();
  let failure: Error | null = null;
  let out = 0;
  const fail = (error: Error) => {
    failure = error;
  };
  const encoder = new VideoEncoder({
    output: (chunk, metadata) => track.add(EncodedPacket.fromEncodedChunk(chunk), metadata).catch(fail),
    error: fail,
  });
  encoder.configure(await configuration());

  const check = () => {
    if (failure) throw failure;
  };

  return {
    /** Takes a picture as the next frame, and waits while too many are in work. */
    async emit(picture: VideoFrame | OffscreenCanvas) {
      check();
      // Reckoned from the count, so rounding never adds up: at 30 frames a second frame 3 starts
      // at 100000 µs, where three rounded durations give 99999.
      const timestamp = Math.round((out * 1_000_000) / FPS);
      const frame = new VideoFrame(picture, { timestamp, duration: Math.round(1_000_000 / FPS) });
      encoder.encode(frame, { keyFrame: out % KEY_FRAME_EVERY === 0 });
      // The encoder holds its own reference; ours would keep the picture's memory occupied.
      frame.close();
      out++;
      while (encoder.encodeQueueSize > MOST_WAITING) {
        await sleep(5);
        // A failed encoder ends the wait here with its error.
        check();
      }
    },

    async finish() {
      await encoder.flush();
      check();
      encoder.close();
      await file.finalize();
      return { file: target.buffer as ArrayBuffer, durationSec: Math.round((out / FPS) * 10) / 10 };
    },
  };
}
