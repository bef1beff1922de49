import type { PictureProps } from './picture';

export const Picture = ({ source, fit = 'contain', opacity = 1 }: PictureProps) => (
  <img
    alt=""
    draggable={false}
    src={typeof source === 'object' ? source.uri : String(source)}
    style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit, opacity }}
  />
);
