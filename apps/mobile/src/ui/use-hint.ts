import type { Ref } from 'react';
import type { View } from 'react-native';

/** Says after a control's label what it does. A phone's views take the hint themselves. */
export const useHint = (_hint: string | undefined, ref?: Ref<View>) => ref;
