import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { MediaSource } from '@/api/media';

import { FilmPoster, videoModule } from './film';

export interface LoopVideoProps {
  /** A film on the backend or on this phone. */
  uri: string;
  headers?: MediaSource['headers'];
  poster?: MediaSource;
  play: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A film that runs silently over its poster and fills its box. */
export function LoopVideo({ uri, headers, poster, play, style }: LoopVideoProps) {
  const Video = videoModule();
  return (
    <View style={[styles.box, style]}>
      {poster && <FilmPoster source={poster} fit="cover" />}
      {Video && <Video source={{ uri, headers }} fit="cover" play={play} />}
    </View>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
