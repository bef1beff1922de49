import { PixelRatio } from 'react-native';

import { light } from './palette';

export { light };

export type Theme = typeof light;

export const useTheme = (): Theme => light;

/** The thinnest line that the screen draws. */
export const HAIRLINE = 1 / PixelRatio.get();
