import { useEffect, useState } from 'react';

import { whenOutdated } from '@/store/when-outdated';

import type { PictureProps } from './picture';

export function Picture({ source, fit = 'contain', opacity = 1 }: PictureProps) {
  const [isMissing, setMissing] = useState(false);
  useEffect(() => (isMissing ? whenOutdated(() => setMissing(false)) : undefined), [isMissing]);
  // Else a browser draws its own sign for a broken picture.
  if (isMissing) return null;
  return (
    <img
      alt=""
      draggable={false}
      src={typeof source === 'object' ? source.uri : String(source)}
      onError={() => setMissing(true)}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit, opacity }}
    />
  );
}
