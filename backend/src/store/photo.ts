import { Refusal } from '../http/refusal';

/** The bytes of a JPEG that came as base64 text. */
export function jpegFrom(base64: string): Uint8Array {
  const bytes = Buffer.from(base64.replace(/^data:image\/\w+;base64,/, ''), 'base64');
  if (bytes[0] !== 0xff || bytes[1] !== 0xd8) throw notAPhoto();
  photoSize(bytes);
  return bytes;
}

const notAPhoto = () => new Refusal(422, "That photo couldn't be read. Try another one.");

/** A JPEG's width and height, from the frame header that every real picture has. */
export function photoSize(jpeg: Uint8Array): { width: number; height: number } {
  const data = new DataView(jpeg.buffer, jpeg.byteOffset, jpeg.byteLength);
  let at = 2;
  while (at + 9 < data.byteLength && data.getUint8(at) === 0xff) {
    const marker = data.getUint8(at + 1);
    const isFrame = marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker);
    if (isFrame) {
      const [height, width] = [data.getUint16(at + 5), data.getUint16(at + 7)];
      if (height > 0 && width > 0) return { width, height };
      break;
    }
    // Any number of these may stand before a marker.
    at += marker === 0xff ? 1 : 2 + data.getUint16(at + 2);
  }
  throw notAPhoto();
}

/** A JPEG's width over its height. */
export function photoRatio(jpeg: Uint8Array): number {
  const { width, height } = photoSize(jpeg);
  return width / height;
}
