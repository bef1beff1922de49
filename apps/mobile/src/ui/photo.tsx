import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

import { dur } from './motion';

export interface PhotoSource {
  uri: string;
  headers?: Record<string, string>;
}

export interface PhotoProps {
  source: PhotoSource;
  fit?: 'contain' | 'cover';
  /** Names it for screen readers, where nothing around it does. */
  label?: string;
  /** Keeps its file on the device. Only for pictures that anybody may see. */
  keep?: boolean;
  /** Called once it has loaded, with its width over its height. */
  onRatio?: (ratio: number) => void;
  style?: StyleProp<ImageStyle>;
}

/** A photo that somebody took or, from the backend, any picture: it fades in once it is there. */
export const Photo = ({ source, fit = 'cover', label, keep, onRatio, style }: PhotoProps) => (
  <Image
    source={source}
    contentFit={fit}
    cachePolicy={keep ? 'memory-disk' : 'memory'}
    transition={dur.fade}
    accessible={!!label}
    accessibilityLabel={label}
    accessibilityIgnoresInvertColors
    onLoad={({ source: { width, height } }) => {
      if (width > 0 && height > 0) onRatio?.(width / height);
    }}
    style={style}
  />
);

/** Loads photos ahead, so that they stand there when their screen opens. */
export async function loadPhotos(sources: readonly PhotoSource[]): Promise<void> {
  const [first] = sources;
  if (!first) return;
  await Image.prefetch(
    sources.map(({ uri }) => uri),
    { headers: first.headers, cachePolicy: 'memory' },
  ).catch(() => {});
}
