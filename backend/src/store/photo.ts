import { Refusal } from '../http/refusal';

/** The bytes of a JPEG that came as base64 text. */
export function jpegFrom(base64: string): Uint8Array {
  const bytes = Buffer.from(base64.replace(/^data:image\/\w+;base64,/, ''), 'base64');
  if (bytes[0] !== 0xff || bytes[1] !== 0xd8) {
    throw new Refusal(422, "That photo couldn't be read. Try another one.");
  }
  return bytes;
}
