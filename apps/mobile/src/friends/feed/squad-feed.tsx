/*
 * Draws the feed of shared posts under a composer, from a read that the caller owns. Held posts
 * win over a failed read: they stay, with a retry line above them, and the full error shows only
 * when nothing was ever loaded. A chosen squad filters the posts already held instead of starting
 * another read. The skeleton repeats the same frame for the time before the first answer.
 */
import type { FeedItem, FeedResult } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/store';
import type { SquadData } from '@/store/squad';
import { Btn, Card, Empty, LoadError, Skeleton, T } from '@/ui';

import { ownUser } from '../people/names';
import { PostList } from '../post/post-list';
import { openSquad } from '../squad-href';
import { NotLoadedLine, TextPill, UserAvatar } from '../squad-look';
import type { SquadListItem } from '../squads/squads-store';

interface SquadFeedProps {
  feed: SquadData<FeedResult>;
  /** Somebody was blocked, and is in none of the user's lists any more. */
  onBlock: () => void;
  /** The user's photo: null for none, undefined until that is known. */
  avatar: string | null | undefined;
  /** Shows the posts of its members alone. */
  squad?: SquadListItem;
}

/**
 * The error is compared with null because 0 is an error as well. Without data the retry line is
 * left out, since the list then shows the failure itself.
 */
export const SquadFeed = ({ avatar, ...list }: SquadFeedProps) => (
  <View style={styles.feed}>
    <FeedComposer avatar={avatar} />
    {list.feed.data && list.feed.error !== null && (
      <Card style={styles.outdated}>
        <NotLoadedLine text="Couldn't load what's new." onRetry={list.feed.refresh} />
      </Card>
    )}
    <FeedList {...list} />
  </View>
);

function FeedComposer({ avatar }: Pick<SquadFeedProps, 'avatar'>) {
  // Until the photo is known a round skeleton holds its place; null, which means no photo, becomes
  // undefined for the user object.
  const profile = useStore((state) => state.profile);
  return (
    <Card onPress={openSquad('/squad/task')} style={styles.composer}>
      {avatar === undefined ? (
        <Skeleton round height={30} />
      ) : (
        <UserAvatar user={{ ...ownUser(profile), avatar: avatar ?? undefined }} size={30} />
      )}
      <T muted>Post an update</T>
    </Card>
  );
}

function FeedList({ feed, onBlock, squad }: Omit<SquadFeedProps, 'avatar'>) {
  const { data, error, refresh } = feed;
  // No data and no error means the first read is still under way.
  if (!data) return error === null ? <CardSkeletons /> : <LoadError what="the feed" onRetry={refresh} />;

  // The user's own posts stay under whichever squad is chosen. With members ana and ben, a post by
  // cleo is dropped unless she is the user.
  const isInSquad = ({ author, post }: FeedItem) => author.me || squad?.members.includes(post.authorId);
  const items = squad ? data.items.filter(isInSquad) : data.items;
  if (items.length === 0) return <NoPosts squad={squad} friendCount={data.friendCount} />;
  return (
    <PostList
      heroes
      items={items}
      refresh={refresh}
      onHidden={(outcome) => {
        // Hiding changes what the feed holds, so it is read again for each outcome; only a block
        // reaches beyond it, to lists that the caller refreshes.
        void refresh();
        if (outcome === 'block') onBlock();
      }}
    />
  );
}

function NoPosts({ squad, friendCount }: { squad?: SquadListItem; friendCount: number }) {
  if (squad) {
    return (
      <Empty
        icon="users"
        title={`Nothing new from ${squad.name}`}
        sub="What your friends in it share shows up here."
      />
    );
  }
  // Without friends there is nobody to have been quiet, so nothing is said. The home screen gets
  // here when squads or requests keep it from showing its own invitation.
  if (friendCount === 0) return null;
  return (
    <Empty
      icon="users"
      title="Nothing new from your friends"
      sub="Workouts and lock-ins your friends share show up here."
      action={<Btn icon="users" label="Invite friends" onPress={openSquad('/squad/invite')} />}
    />
  );
}

/**
 * The composer's words are already the real ones, so only the photo and the cards change when the
 * feed arrives.
 */
export const SquadFeedSkeleton = () => (
  <View style={styles.feed}>
    <Card style={styles.composer}>
      <Skeleton round height={30} />
      <T muted>Post an update</T>
    </Card>
    <CardSkeletons />
  </View>
);

const CardSkeletons = () => (
  <View aria-busy style={styles.feed}>
    <CardSkeleton name={96} line={150} />
    <CardSkeleton name={80} line={180} photo />
  </View>
);

const CardSkeleton = ({ name, line, photo }: { name: number; line: number; photo?: boolean }) => (
  <Card style={styles.card}>
    <View style={styles.header}>
      <Skeleton round height={40} />
      <View>
        <TextPill v="h3" width={name} />
        <TextPill v="sub" width={line} />
      </View>
    </View>
    {photo ? <Skeleton height={200} radius={12} /> : <TextPill v="h1" width={110} />}
  </Card>
);

const styles = StyleSheet.create({
  feed: { gap: 12 },
  composer: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  outdated: { padding: 0 },
  card: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
