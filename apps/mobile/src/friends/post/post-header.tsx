/*
 * Draws the top of a post: who shared it, a muted line on when and what, a badge, and a typed
 * title where there is one. PostHeader puts these together, while metaParts and postBadge pick the
 * texts by the post's kind. The clock is read in MetaLine alone, so as time goes on that line is
 * redrawn and not the whole header.
 */
import { counted, dotted, type FeedItem, type FeedPost } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { light, MoreButton, Pill, type PillProps, T, useNow } from '@/ui';

import { ago } from '../feed/labels';
import { earlierDay, hasEnding, prCount, typedTitle } from '../feed/post-summary';
import { lockEnding, postTitle, sourceLabel, taskAgo } from '../feed/post-texts';
import { UserAvatar } from '../squad-look';
import { AvatarStack } from './avatar-stack';
import { isTogether } from './feed-items';
import { togetherNames } from './people-words';

interface PostHeaderProps {
  item: FeedItem;
  /** Goes with the line under the name. */
  extra?: string;
  /**
   * Without it there is no button for more.
   */
  onMore?: () => void;
}

/** Who shared what, and when. */
export function PostHeader({ item, extra, onMore }: PostHeaderProps) {
  const { post, author, with: others = [] } = item;
  // People who lifted together get two avatars at most, the author's and the first companion's,
  // and their names are held to one line. A single author's name may wrap.
  const together = isTogether(item);
  const title = typedTitle(post);
  const badge = postBadge(post);
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        {together ? (
          <AvatarStack users={[author, ...others.slice(0, 1)]} size={40} step={30} ring={light.surface} />
        ) : (
          <UserAvatar user={author} size={40} />
        )}
        <View style={styles.about}>
          <View style={styles.names}>
            <T v="h3" numberOfLines={together ? 1 : undefined}>
              {together ? togetherNames(item) : author.name}
            </T>
            <MetaLine post={post} extra={extra} together={together} />
          </View>
          {badge && (
            <View>
              <Pill {...badge} />
            </View>
          )}
        </View>
        {onMore && <MoreButton onPress={onMore} />}
      </View>
      {title && <T>{title}</T>}
    </View>
  );
}

interface MetaLineProps {
  post: FeedPost;
  extra?: string;
  together: boolean;
}

/** Its time goes on while the feed stands open. */
function MetaLine({ post, extra, together }: MetaLineProps) {
  // Asks for the time anew each minute, which is as fine as the "5 min ago" of the line gets.
  const now = useNow(60_000);
  return (
    <T v="sub" muted numberOfLines={2}>
      {dotted(together && 'Lifted together', ...metaParts(post, extra, now))}
    </T>
  );
}

/**
 * Answers the parts in the order they are read, with gaps for what a post lacks; dotted leaves the
 * gaps out. A dinner logged for an earlier day gives "just now · Jan 3 · Dinner".
 */
function metaParts(post: FeedPost, extra: string | undefined, now: number) {
  if (post.kind === 'task') return [taskAgo(post, now), postTitle(post)];
  const source = sourceLabel(post);
  // Leaves out a typed title, since the header shows that on a line of its own.
  const title = postTitle(post, { typed: false });
  return [ago(post.createdAt, now), earlierDay(post), title, source && `from ${source}`, extra];
}

/**
 * A post gets one badge at most, and the first match wins: a lock's ending, then a task's state,
 * then the number of records. The branch for tasks returns in any case, so a task that is neither
 * done nor locked in has no badge.
 */
function postBadge(post: FeedPost): PillProps | undefined {
  if (hasEnding(post)) return lockEnding(post);
  if (post.kind === 'task') {
    if (post.summary.status === 'done') return { label: 'Done', icon: 'check', kind: 'ok' };
    return post.summary.lockedNow === true ? { label: 'Locked in' } : undefined;
  }
  const records = prCount(post);
  return records > 0 ? { label: counted(records, 'PR'), icon: 'trophy' } : undefined;
}

const styles = StyleSheet.create({
  header: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  about: {
    flex: 1,
    minWidth: 0,
    marginLeft: 2,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
  },
  // A badge that would have these lines break goes below them.
  names: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto', minWidth: 0 },
});
