import { type RefObject, useEffect, useId, useRef, useState } from 'react';
import { View } from 'react-native';

import { untilDone } from '@/api/until-answered';

import { dur } from './motion';
import type { PhotoProps, PhotoSource } from './photo';
import { heldBytes, loadBytes } from './photo-bytes';
import { useMissing } from './use-missing';
import { whenNear } from './when-near';

export type * from './photo';

/** The address to show a photo by: its own, or one for the bytes that came with the session. */
function useAddress({ uri, headers }: PhotoSource, frame: RefObject<Element | null>) {
  const authorization = headers?.Authorization;
  const known = authorization ? heldBytes(uri, authorization) : uri;
  const name = useId();
  const [loaded, setLoaded] = useState<{ of: string; address: string }>();
  useEffect(() => {
    if (known || !authorization || !frame.current) return;
    let wanted = true;
    const load = async () => {
      const address = wanted && (await loadBytes(uri, authorization));
      if (wanted && address) setLoaded({ of: uri, address });
    };
    const stop = whenNear(frame.current, () => untilDone(name, load));
    return () => {
      wanted = false;
      stop();
    };
  }, [uri, authorization, known, frame, name]);
  return known ?? (loaded?.of === uri ? loaded.address : undefined);
}

export function Photo({ source, fit = 'cover', label, onRatio, style }: PhotoProps) {
  const frame = useRef<View>(null);
  const address = useAddress(source, frame as unknown as RefObject<Element | null>);
  // What was there from the start doesn't fade in again each time its screen opens.
  const [atOnce] = useState(address !== undefined);
  const [shown, setShown] = useState(atOnce);
  const { isMissing, onError } = useMissing(address);
  return (
    <View ref={frame} style={[{ overflow: 'hidden' }, style]}>
      {address && !isMissing && (
        <img
          alt={label ?? ''}
          src={address}
          draggable={false}
          onError={onError}
          onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) => {
            setShown(true);
            if (naturalWidth > 0 && naturalHeight > 0) onRatio?.(naturalWidth / naturalHeight);
          }}
          style={{
            position: 'absolute',
            width: '100%',
            height: '100%',
            objectFit: fit,
            opacity: shown ? 1 : 0,
            transition: `opacity ${dur.fade}ms`,
          }}
        />
      )}
    </View>
  );
}

export async function loadPhotos(sources: readonly PhotoSource[]): Promise<void> {
  await Promise.allSettled(
    sources.flatMap(({ uri, headers }) =>
      headers?.Authorization ? [loadBytes(uri, headers.Authorization)] : [],
    ),
  );
}
