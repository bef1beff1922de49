/*
 * Puts a post together as a pressable card: header, body, companions, caption, reactions and
 * latest comments. The card changes nothing itself; presses and reactions go up through the
 * callbacks.
 */
import type { FeedItem, ReactionKind } from '@brovik/shared';

import { Card, T } from '@/ui';

import { isLockPost } from '../feed/post-summary';
import { postTitle } from '../feed/post-texts';
import { AddPhotosPrompt } from './add-photos-prompt';
import { LatestComments } from './latest-comments';
import { LiftedWith } from './lifted-with';
import { PostBody } from './post-body';
import { PostHeader } from './post-header';
import { Reactions } from './reactions';

export interface FeedCardProps {
  item: FeedItem;
  /** Raised above the others. */
  hero?: boolean;
  /**
   * Runs for a press on the card and also when the latest comments are opened.
   */
  onPress: () => void;
  onReact: (kind: ReactionKind) => void;
  onComment?: () => void;
  onMore?: () => void;
}

/** One post of a feed. */
export function FeedCard({ item, hero, onPress, onReact, onComment, onMore }: FeedCardProps) {
  const { post, author } = item;
  // Made once and placed at one of two spots: above the body for a lock post, otherwise below the
  // body and the companions.
  const caption = post.caption && <T>{post.caption}</T>;
  // Check-ins and meals get a gap of 12 between the parts, the others 10.
  const roomy = post.kind === 'checkin' || post.kind === 'meal';
  return (
    <Card
      level={hero ? 2 : 1}
      onPress={onPress}
      opens={`${author.name}: ${postTitle(post)}`}
      style={{ gap: roomy ? 12 : 10 }}
    >
      <PostHeader item={item} onMore={onMore} />
      {isLockPost(post) && caption}
      <PostBody item={item} />
      <LiftedWith item={item} />
      {!isLockPost(post) && caption}
      <Reactions
        item={item}
        onReact={onReact}
        onComment={onComment}
        trailing={<AddPhotosPrompt item={item} />}
      />
      <LatestComments item={item} onOpen={onPress} />
    </Card>
  );
}
