/** In the page's own memory: what is drawn is read back at once, and looks the same on every computer. */
export function createCanvas(width: number, height: number): OffscreenCanvasRenderingContext2D {
  const options = { alpha: false, willReadFrequently: true };
  const context = new OffscreenCanvas(width, height).getContext('2d', options);
  if (!context) throw new Error('No canvas to draw on.');
  return context;
}

/** The bare base64 text of a file's content. */
export function asBase64(file: Blob): Promise<string> {
  const reader = new FileReader();
  return new Promise((resolve, reject) => {
    reader.onload = () => resolve(String(reader.result).replace(/^[^,]*,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

export const jpegOf = async ({ canvas }: OffscreenCanvasRenderingContext2D, quality: number) =>
  asBase64(await canvas.convertToBlob({ type: 'image/jpeg', quality }));
