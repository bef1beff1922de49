/*
 * Draws one comment of a thread, indented if it is a reply, with its author, age, text and
 * actions. While a comment is still being sent, its age gives way to a notice and every way to act
 * on it is gone: links, bump, long press and context menu. The menu is reached by holding the row,
 * by a right click or by the "More" link, and all of them end in the same callback. A comment that
 * the user has just written scrolls itself into view.
 */
import type { SquadComment } from '@brovik/shared';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { haptic, light, Press, T, useNow, useRevealInPage } from '@/ui';

import { ago } from '../feed/labels';
import { firstWord } from '../people/names';
import { UserAvatar } from '../squad-look';
import { CommentBump } from './reactions';
import { isSending, type Row } from './thread';

/**
 * Each gets the whole comment, so one set of functions can serve all rows of a thread.
 */
export interface CommentActions {
  reply: (comment: SquadComment) => void;
  bump: (comment: SquadComment) => void;
  more: (comment: SquadComment) => void;
}

const HOLD_MS = 350;

interface CommentRowProps extends Row, CommentActions {
  /** It came while the thread was being looked at. */
  isNew: boolean;
}

export function CommentRow({ comment, isReply, isNew, reply, bump, more }: CommentRowProps) {
  // A comment without bump fields counts as having none, and none from the viewer.
  const { user, text, at, bumps = 0, bumped = false } = comment;
  const sending = isSending(comment);
  // Renews the time every 60,000 ms, so that the age doesn't stand still while the thread is open.
  const now = useNow(60_000);
  // The thread may stand far below the box in which it was written.
  const row = useRef<View>(null);
  const reveal = useRevealInPage();
  // Both are needed: without `isNew`, the user's older comments would pull the page to themselves
  // when the thread opens; without `me`, other people's new ones would.
  const isWritten = isNew && user.me === true;
  // An effect, because the ref is only filled once the row is mounted.
  useEffect(() => {
    if (isWritten) reveal(row.current);
  }, [isWritten, reveal]);
  // The tap is felt for a hold or a right click; the "More" link calls `more` directly and goes
  // without it.
  const openMenu = () => {
    haptic.light();
    more(comment);
  };
  return (
    <Press
      ref={row}
      role="group"
      accessible={false}
      feedback={null}
      tabIndex={-1}
      delayLongPress={HOLD_MS}
      onLongPress={sending ? undefined : openMenu}
      // A mouse has a button for that.
      onContextMenu={(event) => {
        // Comes before the check, so the browser's own menu stays away while sending too.
        event.preventDefault();
        if (!sending) openMenu();
      }}
      style={[styles.row, isReply && styles.reply]}
    >
      <UserAvatar user={user} size={isReply ? 24 : 32} />
      <View style={styles.words}>
        <T v="cap" muted numberOfLines={1}>
          <T v="cap" style={styles.name}>
            {user.name}
          </T>
          {` · ${sending ? 'Sending…' : ago(at, now)}`}
        </T>
        <T v="sub" selectable style={styles.text}>
          {text}
        </T>
        {!sending && (
          <View style={styles.links}>
            <TextLink label="Reply" name={`Reply to ${user.name}`} onPress={() => reply(comment)} />
            <TextLink label="More" name={`More about ${user.name}'s comment`} onPress={() => more(comment)} />
          </View>
        )}
      </View>
      {!sending && (
        <CommentBump count={bumps} on={bumped} name={firstWord(user.name)} onPress={() => bump(comment)} />
      )}
    </Press>
  );
}

/**
 * Screen readers get `name`, which says whose comment is meant; "Reply" alone would sound the same
 * on each row.
 */
const TextLink = ({ label, name, onPress }: { label: string; name: string; onPress: () => void }) => (
  <Press aria-label={name} hitSlop={8} onPress={onPress} pressedStyle={styles.dimmed}>
    <T v="cap" muted style={styles.link}>
      {label}
    </T>
  </Press>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 16, paddingVertical: 10, cursor: 'auto' },
  reply: { paddingLeft: 16 + 42 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  name: { fontWeight: '700', color: light.text },
  text: { userSelect: 'text' },
  links: { flexDirection: 'row', gap: 16, marginTop: 2 },
  link: { fontWeight: '600' },
  dimmed: { opacity: 0.5 },
});
