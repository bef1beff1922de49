/*
 * Shows the film that belongs to a lock-in's post. The post's summary is narrowed to a small film
 * record first, and that picks the outcome: no tile, a waiting panel, or a tile that loops the
 * video and opens it full screen. Whether the user is the author changes the wording and decides
 * who sees that a film is unposted. Playback further depends on the video module, on the screen
 * having focus and on the app being active.
 */
import type { FeedItem, FeedPost } from '@brovik/shared';
import { LinearGradient } from 'expo-linear-gradient';
import { router, useIsFocused } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { mediaSource } from '@/api/media';
import { posterPath, videoPath } from '@/api/timelapse';
import { videoModule } from '@/films/film';
import { LoopVideo } from '@/films/loop-video';
import { useStore } from '@/store';
import { BrovikIcon, filmColors, light, Press, T } from '@/ui';

import { firstWord } from '../people/names';
import { liveLock, summaryNum, summaryStr } from './post-summary';
import { useAppActive } from './use-app-active';

export interface PostTimelapse {
  /** "soon" while it is being made or sent. */
  state: 'soon' | 'ready';
  /**
   * May be missing even when the state is "ready"; the tile then shows the waiting panel, as there
   * is nothing to open.
   */
  tl?: string;
  poster: boolean;
}

/** The film of a lock-in's post, if there is one. */
export function timelapseOf(post: FeedPost): PostTimelapse | undefined {
  const { timelapse: state, tlPoster } = post.summary;
  // Any other value, a missing one included, means that the post has no film, and the tile draws
  // nothing.
  if (state !== 'soon' && state !== 'ready') return undefined;
  return { state, tl: summaryStr(post, 'tl'), poster: tlPoster === true };
}

/** The film of a lock-in on its post: it runs in the feed and opens full screen. */
export function TimelapseTile({ item }: { item: FeedItem }) {
  const film = timelapseOf(item.post);
  if (!film) return null;
  // Past this line the id is a non-empty string, which the video path, the poster path and the
  // route all need.
  if (film.state === 'soon' || !film.tl) return <ComingSoon item={item} />;
  return <Ready item={item} tl={film.tl} poster={film.poster} />;
}

/**
 * Selects a boolean from the store, so a tile renders again for this only when the answer changes.
 */
const useOwn = ({ post }: FeedItem) => useStore((state) => state.userId === post.authorId);

function ComingSoon({ item }: { item: FeedItem }) {
  const own = useOwn(item);
  // For a post by Bea Stone this gives "Bea's", for one's own "your". It is used only while the
  // lock-in is live; afterwards the line names nobody.
  const whose = own ? 'your' : `${firstWord(item.author.name)}'s`;
  return (
    <LinearGradient
      colors={[light.accentWash, light.accentSoft, '#E2DFFB']}
      style={[styles.tile, styles.soon]}
    >
      <View style={styles.icon}>
        <BrovikIcon name="film" size={28} color={light.accent} />
      </View>
      <T v="h3" center>
        Timelapse coming soon
      </T>
      <T v="cap" muted center>
        {`It plays here when ${liveLock(item.post) ? `${whose} lock-in ends` : "it's ready"}`}
      </T>
    </LinearGradient>
  );
}

function Ready({ item, tl, poster }: { item: FeedItem; tl: string; poster: boolean }) {
  const { post } = item;
  const { authorId: author } = post;
  const own = useOwn(item);
  // Both conditions are needed: a friend's post carrying the same mark gets neither the badge nor
  // the route parameter.
  const unposted = own && post.summary.tlUnposted === true;
  // Without the module the tile still opens on a press; it just does not play, and a badge asks
  // for the update.
  const canPlay = !!videoModule();
  // A screen pushed on top leaves the feed mounted below it, so without this the loop would run on
  // behind the full-screen film.
  const focused = useIsFocused();
  const active = useAppActive();

  // Spreading a falsy value adds no key, so empty details stay out of the address. With 95
  // minutes, a caption "Done" and a posted film the extras are min=95 and caption=Done; with 0
  // minutes only the caption is left.
  const open = () =>
    router.push({
      pathname: '/timelapse/[author]/[tl]',
      params: {
        author,
        tl,
        ...(summaryNum(post, 'minutes') && { min: String(summaryNum(post, 'minutes')) }),
        ...(post.caption && { caption: post.caption }),
        ...(unposted && { unposted: '1' }),
      },
    });
  // The label has to carry what the badges say. Filtering drops the false entry, so an unposted
  // film without a player reads "Timelapse. Update Brovik to watch. Not posted · Only you". The
  // video fills the tile over the film icon, which shows for as long as nothing covers it.
  return (
    <Press
      aria-label={[canPlay ? 'Timelapse video' : `Timelapse. ${UPDATE}`, unposted && UNPOSTED]
        .filter(Boolean)
        .join('. ')}
      accessibilityHint="Opens the timelapse full screen"
      onPress={open}
      style={[styles.tile, styles.ready]}
      pressedStyle={styles.pressed}
    >
      <BrovikIcon name="film" size={44} color={filmColors.edge} />
      <LoopVideo
        {...mediaSource(videoPath(author, tl))}
        poster={poster ? mediaSource(posterPath(author, tl)) : undefined}
        play={canPlay && focused && active}
        style={StyleSheet.absoluteFill}
      />
      {unposted && <Badge text={UNPOSTED} style={styles.top} />}
      {!canPlay && <Badge text={UPDATE} style={styles.bottom} />}
    </Press>
  );
}

const UNPOSTED = 'Not posted · Only you';
const UPDATE = 'Update Brovik to watch';

const Badge = ({ text, style }: { text: string; style: object }) => (
  <View style={[styles.badge, style]}>
    <T v="cap" style={styles.badgeText}>
      {text}
    </T>
  </View>
);

const styles = StyleSheet.create({
  tile: { width: '100%', borderRadius: 14, borderCurve: 'continuous', overflow: 'hidden' },
  soon: { aspectRatio: 16 / 9, alignItems: 'center', justifyContent: 'center', gap: 4, padding: 16 },
  icon: {
    width: 54,
    height: 54,
    marginBottom: 8,
    borderRadius: 16,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.surface,
  },
  ready: {
    aspectRatio: 4 / 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.dimPhoto,
  },
  pressed: { opacity: 0.9 },
  badge: {
    position: 'absolute',
    left: 10,
    height: 30,
    paddingHorizontal: 12,
    borderRadius: 15,
    justifyContent: 'center',
    backgroundColor: filmColors.glass,
  },
  top: { top: 10 },
  bottom: { bottom: 10 },
  badgeText: { fontWeight: '600', color: filmColors.ink },
});
