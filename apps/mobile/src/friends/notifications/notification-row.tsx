/*
 * Draws one notification as a row with up to two kinds of press: the row itself, which opens what
 * the news is about, and the answers to a pending request or invitation. The target is worked out
 * from the notification alone, and a row without one is plain text. Answers are handed to the
 * caller as a boolean; nothing is sent or changed here.
 */
import type { SquadNotification } from '@brovik/shared';
import { type Href, router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Press, T, useNow } from '@/ui';

import { ago } from '../feed/labels';
import { personHref, squadHref } from '../squad-href';
import { ActionChip, handleBeside, UserAvatar } from '../squad-look';
import { notificationSentence } from './sentence';

interface NotificationRowProps {
  news: SquadNotification;
  /**
   * True for the first of the two answers, false for the second.
   */
  onAnswer: (accept: boolean) => void;
}

/** Where a row leads, if anywhere. */
function targetOf({ kind, post, actor, pending }: SquadNotification): Href | undefined {
  // A post wins over the kind, so news that carries one opens that post.
  if (post) return squadHref('/squad/post/[author]/[id]', { author: post.authorId, id: post.postId });
  // A friend request leads to the person only once they are a friend. Before that it falls through
  // to undefined, and the row offers just its answers.
  if (kind === 'friend_accept' || (kind === 'friend_request' && actor.friend)) return personHref(actor);
  if (kind === 'screen_time_ask') return squadHref('/squad/screen-time');
  if (kind === 'lock_in_ping') return squadHref('/lock');
  if (kind !== 'squad_invite') return undefined;
  // An answered invitation from a friend opens that friend. One still pending, or from somebody
  // who is no friend, makes the left side falsy and leads to the squad page.
  return (!pending && actor.friend && personHref(actor)) || squadHref('/squad');
}

export function NotificationRow({ news, onAnswer }: NotificationRowProps) {
  const { kind, actor, anonymous, unread, at, pending, group } = news;
  // False for the other kinds, which React draws as nothing.
  const handle = kind === 'friend_request' && handleBeside(actor);
  const target = targetOf(news);
  // The order carries meaning: the first label is highlighted and answers true, so accepting has
  // to stay in front. Nothing pending means no chips.
  const answers = pending && (kind === 'squad_invite' ? ['Join', 'Not now'] : ['Accept', 'Decline']);
  const said = notificationSentence(news);
  const when = ago(at, useNow(60_000));
  // The pressable area lies behind the content and fills the row. The content lets touches through
  // to it and is hidden from screen readers when there is a target, because the label already says
  // the same. The chips come later and stay outside it, so pressing one answers without opening
  // the row.
  return (
    <View style={styles.row}>
      {target && (
        <Press
          dataSet={{ row: '' }}
          aria-label={`${actor.name} ${said}, ${when}`}
          onPress={() => router.push(target)}
          style={StyleSheet.absoluteFill}
          hoveredStyle={styles.hovered}
          pressedStyle={styles.pressed}
        />
      )}
      <View aria-hidden={!!target} style={styles.beside}>
        <View>
          {anonymous ? (
            <View style={styles.somebody}>
              <BrovikIcon name="user" size={20} color={light.text2} />
            </View>
          ) : (
            <UserAvatar user={actor} size={40} />
          )}
          {unread && <View style={styles.dot} />}
        </View>
        <View style={styles.words}>
          {/* Only a comment may be cut: after a long name, what it is about has to stay readable. */}
          <T v="sub" numberOfLines={news.text ? 4 : undefined}>
            <T v="sub" style={styles.name}>
              {actor.name}
            </T>
            {handle && <T v="sub" muted>{` @${handle}`}</T>}
            {` ${said}`}
          </T>
          <T v="cap" muted>
            {when}
          </T>
        </View>
      </View>
      {answers && (
        <View style={styles.answers}>
          {answers.map((label, index) => (
            <ActionChip
              key={label}
              small
              on={index === 0}
              label={label}
              aria-label={`${label}: ${group?.name || actor.name}`}
              onPress={() => onAnswer(index === 0)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The text starts from a basis of 150 and grows into free space; when that and the chips do not
 * fit side by side, the chips wrap, and their auto margin keeps them at the right.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    // The answers go below on a narrow page: what they are about has to stay readable.
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 10,
    minHeight: 64,
    paddingHorizontal: 16,
  },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.fill },
  beside: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 150,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    pointerEvents: 'none',
  },
  somebody: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.track,
  },
  dot: {
    position: 'absolute',
    top: -2,
    left: -2,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: light.surface,
    backgroundColor: light.accent,
  },
  words: { flex: 1, minWidth: 0 },
  name: { fontWeight: '700' },
  answers: { flexDirection: 'row', gap: 6, marginLeft: 'auto', paddingVertical: 10 },
});
