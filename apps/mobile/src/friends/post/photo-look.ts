import { StyleSheet } from 'react-native';

import { UPRIGHT_SCALE } from '@/photos';
import { light } from '@/ui';

/** From a card's padding to its edges, its border included. */
const TO_EDGE = -18;

export const photoLook = StyleSheet.create({
  edgeToEdge: { marginHorizontal: TO_EDGE, backgroundColor: light.accentSoft },
  /** An upright photo would fill the window. */
  upright: {
    width: `${UPRIGHT_SCALE * 100}%`,
    alignSelf: 'center',
    borderRadius: 12,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: light.accentSoft,
  },
  dimmed: { opacity: 0.85 },
});
