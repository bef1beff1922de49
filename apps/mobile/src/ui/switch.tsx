/*
 * Draws the platform's own switch as a controlled one: it shows `value` and hands the state asked
 * for to `onChange`.
 */
import { Switch as PhoneSwitch } from 'react-native';

import type { SwitchProps } from './switch-props';
import { light } from './theme';

export const Switch = ({ label, value, onChange }: SwitchProps) => (
  <PhoneSwitch
    aria-label={label}
    value={value}
    onValueChange={onChange}
    trackColor={{ true: light.accent }}
    thumbColor="#FFFFFF"
  />
);
