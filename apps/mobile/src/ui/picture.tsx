import { Image, type ImageSource } from 'expo-image';

export type PictureSource = ImageSource | number;

export type PictureProps = {
  source: PictureSource;
  fit?: 'contain' | 'cover' | 'fill';
  opacity?: number;
};

/** A picture that fills its parent, shown at once, drawings (SVG) included. */
export const Picture = ({ source, fit = 'contain', opacity = 1 }: PictureProps) => (
  <Image
    source={source}
    contentFit={fit}
    transition={null}
    style={{ position: 'absolute', width: '100%', height: '100%', opacity }}
  />
);
