/*
 * Chooses once, at load, between the native camera view and an empty component, so the view is
 * never required where the recorder is unavailable.
 */
import { requireNativeView } from 'expo';
import type { StyleProp, ViewStyle } from 'react-native';

import { timelapse } from './timelapse';

export interface TimelapsePreviewProps {
  style?: StyleProp<ViewStyle>;
}

/** What the recorder's camera sees. */
export const TimelapsePreview = timelapse.isAvailable()
  ? requireNativeView<TimelapsePreviewProps>('FocusTimelapse')
  : () => null;
