import type { SquadNotification } from '@brovik/shared';
import { type Href, router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Press, T, useNow } from '@/ui';

import { ago } from '../feed/labels';
import { squadHref } from '../squad-href';
import { ActionChip, handleBeside, UserAvatar } from '../squad-look';
import { notificationSentence } from './sentence';

interface NotificationRowProps {
  news: SquadNotification;
  /** The user has said yes to it on this screen. */
  accepted: boolean;
  onAnswer: (accept: boolean) => void;
}

/** Where a row leads, if anywhere. */
function targetOf({ kind, post, actor }: SquadNotification, accepted: boolean): Href | undefined {
  if (post) return squadHref('/squad/post/[author]/[id]', { author: post.authorId, id: post.postId });
  if (kind === 'friend_accept' || accepted) return squadHref('/squad/friend/[id]', { id: actor.userId });
  if (kind === 'screen_time_ask') return squadHref('/squad/screen-time');
  if (kind === 'lock_in_ping') return squadHref('/lock');
  return kind === 'squad_invite' ? squadHref('/squad') : undefined;
}

export function NotificationRow({ news, accepted, onAnswer }: NotificationRowProps) {
  const { kind, actor, anonymous, unread, at, pending } = news;
  const handle = kind === 'friend_request' && handleBeside(actor);
  const target = targetOf(news, accepted);
  const answers = pending && (kind === 'squad_invite' ? ['Join', 'Not now'] : ['Accept', 'Decline']);
  const said = notificationSentence(news);
  const when = ago(at, useNow(60_000));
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
          <T v="sub" numberOfLines={3}>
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
          <ActionChip small on label={answers[0] ?? ''} onPress={() => onAnswer(true)} />
          <ActionChip small label={answers[1] ?? ''} onPress={() => onAnswer(false)} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 64, paddingHorizontal: 16 },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.fill },
  beside: {
    flex: 1,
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
  answers: { flexDirection: 'row', gap: 6 },
});
