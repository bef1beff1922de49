import { type FeedItem, isDoingTask, type ReactionKind } from '@brovik/shared';
import { router } from 'expo-router';
import { memo, startTransition, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { openTaskMenu } from '@/focus/tasks/mark-done';
import { ListEnd } from '@/ui';

import { squadHref } from '../squad-href';
import { FeedCard } from './feed-card';
import { applyReaction, type PostOutcome } from './feed-items';
import { showInLists } from './kept-posts';
import { openPostMenu } from './menus';
import { sendReaction } from './send-reactions';

export interface PostListProps {
  items: readonly FeedItem[];
  /** Reads them again. */
  refresh: () => void;
  /** Somebody's posts were reported, blocked or muted, and are gone from the list. */
  onHidden?: (outcome: PostOutcome) => void;
  /** Raises the posts that deserve it. */
  heroes?: boolean;
}

/** So many cards fill the window. */
const BIT = 5;

const isHero = ({ post }: FeedItem) =>
  post.kind === 'verified_lockin' || post.kind === 'checkin' || isDoingTask(post);

const open = ({ post: { authorId: author, id } }: FeedItem, more: { comment?: string } = {}) =>
  router.push(squadHref('/squad/post/[author]/[id]', { author, id, ...more }));

type Actions = {
  react: (item: FeedItem, kind: ReactionKind) => void;
  more: (item: FeedItem) => void;
};

/** Posts one below the other, with all that can be done about them. */
export function PostList({ items, heroes = false, ...list }: PostListProps) {
  const latest = useRef(list);
  latest.current = list;
  // The same for as long as the list is there, so that a change redraws the one card that it is about.
  const actions = useMemo<Actions>(
    () => ({
      async react(item, kind) {
        const next = applyReaction(item, kind);
        showInLists(next);
        const held = await sendReaction(item, next);
        if (!held) return;
        showInLists(held);
        latest.current.refresh();
      },
      more(item) {
        if (item.author.me) return openTaskMenu(item.post, (post) => showInLists({ ...item, post }));
        openPostMenu(item, (outcome) => latest.current.onHidden?.(outcome));
      },
    }),
    [],
  );
  const [drawn, setDrawn] = useState(BIT);
  return (
    <View style={styles.list}>
      {items.slice(0, drawn).map((item) => (
        <Entry
          key={`${item.post.authorId} ${item.post.id}`}
          item={item}
          hero={heroes && isHero(item)}
          {...actions}
        />
      ))}
      {drawn < items.length && (
        <ListEnd key={drawn} onNear={() => startTransition(() => setDrawn(drawn + BIT))} />
      )}
    </View>
  );
}

const Entry = memo(({ item, hero, react, more }: { item: FeedItem; hero: boolean } & Actions) => (
  <FeedCard
    item={item}
    hero={hero}
    onPress={() => open(item)}
    onComment={() => open(item, { comment: '1' })}
    onReact={(kind) => react(item, kind)}
    onMore={!item.author.me || isDoingTask(item.post) ? () => more(item) : undefined}
  />
));

const styles = StyleSheet.create({ list: { gap: 12 } });
