import { clamp, type FuelPhotoItem } from '@brovik/shared';

/** How far a label stands above its food, and how much of the photo's lower edge the panel covers. */
const LABEL = 49;
const COVERED = 24;
/** A label's middle keeps away from the sides by so much. */
const HALF_LABEL = 72;
/** What lies exactly on a limit counts as within it. */
const SLACK = 0.5;

/** The part of the screen in which the photo shows. */
export interface Band {
  width: number;
  height: number;
  /** What the status bar covers of it. */
  top: number;
}

export interface FramedPhoto {
  left: number;
  top: number;
  width: number;
  height: number;
}

type Placed = Pick<FuelPhotoItem, 'x' | 'y'>;

/** Lets the photo cover the band, moved so that all foods and their labels can be seen, where that can be. */
export function framePhoto(
  photo: { width: number; height: number },
  band: Band,
  foods: readonly Placed[] = [],
): FramedPhoto {
  const scale = Math.max(band.width / photo.width, band.height / photo.height);
  const [width, height] = [photo.width * scale, photo.height * scale];
  const over = Math.min(0, band.height - height);
  const left = (band.width - width) / 2;
  const heights = foods.flatMap(({ x, y }) => (x === undefined || y === undefined ? [] : [y * height]));
  let top = over / 2;
  if (over < 0 && heights.length > 0) {
    const lowest = Math.max(over, band.top + LABEL - Math.min(...heights));
    const highest = Math.min(0, band.height - COVERED - Math.max(...heights));
    if (lowest <= highest) top = clamp(top, lowest, highest);
  }
  return { left, top, width, height };
}

export interface PhotoTag {
  index: number;
  /** The food's own place, and the middle of its label. */
  x: number;
  y: number;
  middle: number;
}

/** The labels that have room on the photo. */
export function photoTags(foods: readonly Placed[], photo: FramedPhoto, band: Band): PhotoTag[] {
  return foods.flatMap(({ x: across, y: down }, index) => {
    if (across === undefined || down === undefined) return [];
    const [x, y] = [photo.left + across * photo.width, photo.top + down * photo.height];
    const hasRoom =
      y - LABEL >= band.top - SLACK && y <= band.height - COVERED + SLACK && x >= 0 && x <= band.width;
    return hasRoom ? [{ index, x, y, middle: clamp(x, HALF_LABEL, band.width - HALF_LABEL) }] : [];
  });
}
