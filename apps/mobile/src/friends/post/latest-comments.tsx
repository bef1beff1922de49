/*
 * Shows the comments a feed item carries with it, each as the writer's name and the text, plus a
 * link to all of them when the post has more.
 */
import type { FeedItem, SquadComment } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Press, T } from '@/ui';

/**
 * Name and text are nested in one text element, so they flow as one paragraph and share the line
 * limit.
 */
const CommentLine = ({ comment, lines = 2 }: { comment: SquadComment; lines?: number }) => (
  <T v="sub" numberOfLines={lines} style={styles.line}>
    <T v="sub" style={[styles.line, styles.name]}>
      {comment.user.name}
    </T>
    {` ${comment.text}`}
  </T>
);

/** What was said last about a post, on its card. */
export function LatestComments({ item, onOpen }: { item: FeedItem; onOpen: () => void }) {
  // The total and the carried comments are separate: a total of 5 with two carried shows "View all
  // 5 comments" above the two, while 2 of 2 shows no link.
  const { comments = 0, latestComments = [] } = item;
  if (comments === 0) return null;
  return (
    <View style={styles.column}>
      {comments > latestComments.length && (
        <Press onPress={onOpen} hitSlop={6} pressedStyle={styles.dimmed}>
          <T v="sub" muted style={styles.line}>{`View all ${comments} comments`}</T>
        </Press>
      )}
      {latestComments.map((comment) => (
        <CommentLine key={comment.id} comment={comment} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 4, alignItems: 'flex-start' },
  line: { lineHeight: 20 },
  name: { fontWeight: '600' },
  dimmed: { opacity: 0.5 },
});
