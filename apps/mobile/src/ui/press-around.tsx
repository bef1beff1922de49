import { StyleSheet } from 'react-native';

import { Press, type PressProps } from './press';

export interface PressAroundProps extends PressProps {
  /** What a press beside its own buttons and links does. */
  named: string;
  /** Makes it a checkbox, ticked or not. */
  checked?: boolean;
}

/**
 * A surface to press that holds buttons or links of its own. Pointers press it around them; the keyboard and screen
 * readers get a button or checkbox of its name, as nothing inside a button could be reached.
 */
export function PressAround({ named, checked, children, ...surface }: PressAroundProps) {
  const { onPress, feedback, style } = surface;
  const { borderRadius } = StyleSheet.flatten(style) ?? {};
  return (
    <Press role="article" {...surface} accessible={false} tabIndex={-1}>
      <Press
        {...(checked !== undefined && { role: 'checkbox', 'aria-checked': checked })}
        aria-label={named}
        feedback={feedback}
        onPress={onPress}
        // A group clips what reaches over the edge of its rows.
        dataSet={borderRadius ? undefined : { row: '' }}
        style={[styles.beneath, { borderRadius }]}
      />
      {children}
    </Press>
  );
}

const styles = StyleSheet.create({ beneath: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
