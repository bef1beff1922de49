/*
 * Frames a post's single photo by its shape and opens it in the viewer when pressed.
 */
import { mediaSource } from '@/api/media';
import { frameShape, isUpright, type Shape, usePhotoShapes } from '@/photos';
import { Photo, Press } from '@/ui';

import { openPhotos } from './open-photos';
import { photoLook } from './photo-look';

/** The one photo of a post, as wide as its card unless it stands upright. */
export function PostPhoto({ path, label = 'Photo', shape }: { path: string; label?: string; shape?: Shape }) {
  // The shape that came with the post can frame the photo from the start; `learn` then takes the
  // ratio that the photo itself reports. Both the style and the aspect ratio follow from `shapes`,
  // so they agree.
  const { shapes, learn } = usePhotoShapes([path], [shape]);
  return (
    <Press
      aria-label={label}
      accessibilityHint="Opens the photo full screen"
      onPress={() => openPhotos([path])}
      style={isUpright(shapes) ? photoLook.upright : photoLook.edgeToEdge}
      pressedStyle={photoLook.dimmed}
    >
      <Photo
        source={mediaSource(path)}
        fit="contain"
        onRatio={learn(path)}
        style={{ width: '100%', aspectRatio: frameShape(shapes) }}
      />
    </Press>
  );
}
