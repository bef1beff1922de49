/** A canvas as a JPEG in base64. */
export const jpegOf = (canvas: HTMLCanvasElement, quality: number) =>
  canvas.toDataURL('image/jpeg', quality).replace(/^[^,]*,/, '');
