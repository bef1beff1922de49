import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';

import { Picture, type PictureProps, type PictureSource } from '../picture';

export type SpriteProps = {
  frames: readonly PictureSource[];
  /** The frame on show. */
  index: number;
  size?: number;
  width?: DimensionValue;
  height?: DimensionValue;
  resizeMode?: PictureProps['fit'];
  style?: StyleProp<ViewStyle>;
};

/** Shows one of several pictures. All stay loaded, so a change of index never flashes. */
export const Sprite = ({ frames, index, size, width, height, resizeMode, style }: SpriteProps) => (
  <View
    aria-hidden
    style={[
      { width: width ?? size ?? '100%', height: height ?? size ?? '100%', pointerEvents: 'none' },
      style,
    ]}
  >
    {frames.map((frame, at) => (
      <Picture key={at} source={frame} fit={resizeMode} opacity={at === index ? 1 : 0} />
    ))}
  </View>
);
