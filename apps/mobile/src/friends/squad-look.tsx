import type { SquadUser } from '@brovik/shared';
import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import { mediaSource } from '@/api/media';
import {
  Avatar,
  Chip,
  type ChipProps,
  FailureText,
  LinkBtn,
  light,
  Press,
  type PressProps,
  Skeleton,
  T,
} from '@/ui';
import { blurOnSubmit } from '@/ui/controls/submit-behavior';
import { useBusy } from '@/ui/use-busy';

// The small parts that most screens of the Friends tab are made of.

export const UserAvatar = ({ user, size }: { user: SquadUser; size?: number }) => (
  <Avatar
    name={user.name}
    me={user.me}
    size={size}
    photo={user.avatar ? mediaSource(user.avatar) : undefined}
  />
);

/** The handle to show beside a name; none where the name is the handle. */
export const handleBeside = ({ name, handle }: SquadUser) =>
  handle && name !== `@${handle}` ? handle : undefined;

export const Hint = ({ text }: { text: string }) => (
  <T v="cap" muted style={styles.hint}>
    {text}
  </T>
);

/** Says in a line what couldn't be read, where more of the screen is there. */
export function NotLoadedLine({ text, onRetry }: { text: string; onRetry: () => unknown }) {
  const [busy, press] = useBusy(onRetry);
  return (
    <View style={styles.notLoaded}>
      <FailureText v="sub" muted>
        {text}
      </FailureText>
      <LinkBtn label={busy ? 'Trying…' : 'Try again'} busy={busy} onPress={press} />
    </View>
  );
}

/** A text field that stands on the page by itself, without label or icon. */
export const Field = ({ style, ...input }: TextInputProps & { ref?: Ref<TextInput> }) => (
  <TextInput
    keyboardAppearance="light"
    placeholderTextColor={light.text3}
    blurOnSubmit={blurOnSubmit(input)}
    {...input}
    style={[styles.field, style]}
  />
);

type ActionChipProps = Omit<ChipProps, 'onPress'> & {
  onPress: () => void;
  feedback?: PressProps['feedback'];
};

/** A chip that does something, where the kit's own choose. */
export const ActionChip = ({ onPress, feedback, ...chip }: ActionChipProps) => (
  <Press
    onPress={onPress}
    feedback={feedback}
    aria-label={chip['aria-label']}
    hitSlop={6}
    pressedStyle={styles.shrunk}
  >
    <Chip {...chip} />
  </Press>
);

/** Line height and the height of its bar, by the text that will stand there. */
const PILLS = { h1: [34, 22], h3: [22, 14], body: [22, 13], sub: [21, 12], cap: [18, 10] } as const;

/** Stands for a line of text that still loads. */
export function TextPill({ v, width }: { v: keyof typeof PILLS; width: number }) {
  const [slot, height] = PILLS[v];
  return <Skeleton slot={slot} height={height} width={width} radius={height / 2} />;
}

const styles = StyleSheet.create({
  notLoaded: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, padding: 16 },
  hint: { paddingHorizontal: 4 },
  field: {
    height: 52,
    paddingHorizontal: 16,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l1,
    fontSize: 17,
    color: light.text,
  },
  shrunk: { transform: [{ scale: 0.97 }] },
});
