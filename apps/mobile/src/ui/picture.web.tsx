/*
 * Shows an image that fills its parent, and nothing while its address counts as missing.
 */
import type { PictureProps } from './picture';
import { useMissing } from './use-missing';

export function Picture({ source, fit = 'contain', opacity = 1 }: PictureProps) {
  // An object without a `uri` gives undefined; a number becomes its digits.
  const address = typeof source === 'object' ? source.uri : String(source);
  const { isMissing, onError } = useMissing(address);
  if (isMissing) return null;
  return (
    <img
      alt=""
      draggable={false}
      src={address}
      onError={onError}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit, opacity }}
    />
  );
}
