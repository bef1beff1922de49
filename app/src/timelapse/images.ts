import type { Drawable } from './drawing';

const MOST_IMAGES = 8;

type Loading = Promise<(Drawable & { image: ImageBitmap }) | null>;
const images = new Map<string, Loading>();

/** A file's address: its path may hold any character. */
export function fileUrl(path: string) {
  const url = new URL('file:///');
  url.pathname = path.replaceAll('%', '%25');
  return url.href;
}

async function read(file: string): Loading {
  try {
    // From bytes, not from an image element: that would be decoded on the page's own thread.
    const image = await createImageBitmap(await (await fetch(fileUrl(file))).blob());
    return { image, width: image.width, height: image.height };
  } catch {
    return null;
  }
}

/** The last few images are kept, so that they can be asked for before they are drawn. */
export function loadImg(file: string | null): Loading | null {
  if (!file) return null;
  const kept = images.get(file);
  if (kept) return kept;
  const image = read(file);
  images.set(file, image);
  for (const [oldest, loading] of images) {
    if (images.size <= MOST_IMAGES) break;
    images.delete(oldest);
    void loading.then((drawable) => drawable?.image.close());
  }
  return image;
}
