/*
 * Turns a loop into the bytes of a WAV file, a 44-byte header followed by the samples.
 */
import { type Loop, RATE } from './synth';

/** The loop as a WAV file: one channel of 16-bit samples. */
export function wavOf(loop: Loop): Buffer {
  const bytes = loop.length * 2;
  const file = Buffer.alloc(44 + bytes);
  file.write('RIFF', 0);
  file.writeUInt32LE(36 + bytes, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(bytes, 40);
  // Samples must lie within -1 to 1, as master leaves them; writeInt16LE throws on larger numbers.
  loop.forEach((value, index) => void file.writeInt16LE(Math.round(value * 32_767), 44 + index * 2));
  return file;
}
