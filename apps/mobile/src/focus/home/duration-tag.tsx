/*
 * Shows the end of the running lock as a small tag, with one label from lockEndLabel for both the
 * eye and the screen reader.
 */
import { lockEndLabel } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, T } from '@/ui';

/** When the running lock ends. */
export function DurationTag({ endsAt }: { endsAt: string | number }) {
  const time = lockEndLabel(endsAt);
  // As an image with a label, the tag is read as one phrase and not as an icon followed by text.
  return (
    <View role="img" aria-label={`Ends at ${time}`} style={styles.tag}>
      <BrovikIcon name="timer" size={15} color={light.text2} />
      <T v="cap" num muted style={styles.label}>
        Ends {time}
      </T>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 30,
    marginTop: 8,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  label: { fontWeight: '600' },
});
