/*
 * Holds the draft of a comment or a reply and hands it to the parent once it passes the shared
 * schema. The parent owns the comment being answered; the box only puts its mention into the draft
 * or takes it out. Sending empties the box at once, before it is known whether the post succeeds,
 * so the parent can give the text back through the ref. Validity is worked out from the draft on
 * each render and drives both the button and the send itself.
 */
import { CommentText, type SquadComment } from '@brovik/shared';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { BrovikIcon, light, Press, T } from '@/ui';

import { firstWord } from '../people/names';
import { mentioning, withoutMention } from './thread';

/**
 * Stops typing at this length; whether the text may be sent is decided by `CommentText`.
 */
const LONGEST = 500;

export interface CommentBoxHandle {
  focus: () => void;
  /** Holds a comment again that wasn't posted, unless another one is being written: then it answers false. */
  takeBack: (comment: string) => boolean;
}

interface CommentBoxProps {
  /** The comment that is being answered. */
  target?: SquadComment;
  /**
   * The parent has to clear `target` here, as the box can't end the reply by itself.
   */
  onStopReplying: () => void;
  /**
   * Gets the text as the schema returned it, not as it was typed.
   */
  onSend: (text: string) => void;
  autoFocus: boolean;
  ref: Ref<CommentBoxHandle>;
}

/** Where comments are written, at the foot of the page. */
export function CommentBox({ target, onStopReplying, onSend, autoFocus, ref }: CommentBoxProps) {
  const [text, setText] = useState('');
  const input = useRef<TextInput>(null);
  const checked = CommentText.safeParse(text);
  const whom = target && (target.user.me ? 'yourself' : firstWord(target.user.name));
  // Without a list of dependencies the handle is made anew on each render, so `takeBack` sees the
  // current draft. With an empty list it would go on comparing against the text of the first
  // render.
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    takeBack(comment) {
      // Even a single space counts as another comment being written.
      if (text) return false;
      setText(comment);
      return true;
    },
  }));

  // Runs when `target` becomes another object, not on each keystroke. What was already typed is
  // passed to `mentioning`, so choosing a comment to answer starts from the draft at hand.
  useEffect(() => {
    if (!target) return;
    setText((typed) => mentioning(typed, target));
    input.current?.focus();
  }, [target]);

  const send = () => {
    // The keyboard's send key gets here too, and the disabled button doesn't hold that back.
    if (!checked.success) return;
    // `takeBack` still sees the old text until the next render, so calling it directly within
    // `onSend` would answer false.
    setText('');
    onSend(checked.data);
  };
  const stopReplying = () => {
    // Given as an updater, so it works on the latest draft.
    setText(withoutMention);
    onStopReplying();
  };
  return (
    <View style={styles.box}>
      {whom && (
        <View style={styles.banner}>
          <T v="cap" muted numberOfLines={1} style={styles.grows}>{`Replying to ${whom}`}</T>
          <Press aria-label="Stop replying" hitSlop={10} onPress={stopReplying} pressedStyle={styles.dimmed}>
            <BrovikIcon name="x" size={14} color={light.text2} />
          </Press>
        </View>
      )}
      <View style={styles.line}>
        <TextInput
          ref={input}
          aria-label={whom ? `Reply to ${whom}` : 'Add a comment'}
          placeholder={whom ? `Reply to ${whom}…` : 'Add a comment…'}
          placeholderTextColor={light.text3}
          keyboardAppearance="light"
          autoFocus={autoFocus}
          maxLength={LONGEST}
          maxFontSizeMultiplier={1.4}
          returnKeyType="send"
          submitBehavior="submit"
          blurOnSubmit={false}
          value={text}
          onChangeText={setText}
          onSubmitEditing={send}
          style={styles.input}
        />
        <Press
          aria-label={target ? 'Post reply' : 'Post comment'}
          disabled={!checked.success}
          feedback={null}
          hitSlop={8}
          onPress={send}
          style={styles.post}
          pressedStyle={styles.dimmed}
        >
          <T style={[styles.postLabel, { color: checked.success ? light.accent : light.text3 }]}>Post</T>
        </Press>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    borderRadius: 18,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l2,
  },
  banner: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 10, paddingHorizontal: 16 },
  grows: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'center' },
  input: {
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingLeft: 16,
    borderRadius: 18,
    fontSize: 17,
    color: light.text,
    outlineOffset: -2,
  },
  post: { justifyContent: 'center', height: 48, paddingHorizontal: 16, borderRadius: 18 },
  postLabel: { fontWeight: '600' },
  dimmed: { opacity: 0.5 },
});
