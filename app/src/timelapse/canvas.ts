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

/** What a picture shows, as a JPEG in base64. At once: a hidden page would wait a second for a blob. */
export function jpegOf(picture: CanvasImageSource, width: number, height: number, quality: number): string {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d', { willReadFrequently: true })?.drawImage(picture, 0, 0);
  return canvas.toDataURL('image/jpeg', quality).replace(/^[^,]*,/, '');
}
