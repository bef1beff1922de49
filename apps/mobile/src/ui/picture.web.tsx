import { useEffect, useState } from 'react';

import { whenOutdated } from '@/store/when-outdated';

import type { PictureProps } from './picture';

export function Picture({ source, fit = 'contain', opacity = 1 }: PictureProps) {
  const address = typeof source === 'object' ? source.uri : String(source);
  const [missing, setMissing] = useState<string>();
  useEffect(() => (missing ? whenOutdated(() => setMissing(undefined)) : undefined), [missing]);
  // Else a browser draws its own sign for a broken picture.
  if (missing === address) return null;
  return (
    <img
      alt=""
      draggable={false}
      src={address}
      onError={() => setMissing(address)}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit, opacity }}
    />
  );
}
