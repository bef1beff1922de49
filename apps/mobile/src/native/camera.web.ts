/*
 * Answers undefined, so callers on a page find no camera.
 */
import type * as Phone from './camera';

export const cameraModule: typeof Phone.cameraModule = () => undefined;
