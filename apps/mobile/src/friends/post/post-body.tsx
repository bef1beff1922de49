/*
 * Draws what a post tells, chosen by the post's kind. PostBody hands check-ins, meals and lifts to
 * bodies from other modules, and runs and preps to a row of figures. Locks, alarms and tasks are
 * drawn here, from what the post's summary holds. A value that the summary lacks either leaves its
 * line out or gives way to a plain fallback.
 */
import { type FeedItem, type FeedPost, minuteLabel, photoShapes, tookLabel } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { taskPhotoPath } from '@/api/media';
import { T, useToday } from '@/ui';

import {
  deletedLock,
  liveLock,
  pausedLock,
  sleptThrough,
  summaryNum,
  summaryStr,
} from '../feed/post-summary';
import { lockSince, lockSpan, taskTook, wakeLate } from '../feed/post-texts';
import { TimelapseTile, timelapseOf } from '../feed/timelapse-tile';
import { CheckinBody } from './checkin-body';
import { InlineStats } from './inline-stats';
import { LiftBody } from './lift-body';
import { MealBody } from './meal-body';
import { prepFigures, runFigures } from './post-figures';
import { PostPhoto } from './post-photo';

/** What a post tells, by its kind. */
export function PostBody({ item }: { item: FeedItem }) {
  const { post } = item;
  switch (post.kind) {
    case 'checkin':
      return <CheckinBody item={item} />;
    case 'meal':
      return <MealBody item={item} />;
    case 'task':
      return <TaskBody item={item} />;
    case 'alarm':
      return <AlarmBody post={post} />;
    case 'lock_session':
    case 'verified_lockin':
      return <LockBody item={item} />;
    case 'run':
      return <InlineStats items={runFigures(post)} />;
    case 'prep':
      return <InlineStats items={prepFigures(post)} />;
    default:
      // Has the compiler check that only these two kinds are left. A new kind without a case of
      // its own then fails to compile, instead of being drawn as a lift.
      post.kind satisfies 'workout' | 'pr';
      return <LiftBody item={item} />;
  }
}

/** A large text, and after it what goes with it. */
const Headline = ({ text, aside }: { text: string; aside?: string }) => (
  <T v="h1" num>
    {text}
    {aside && <T v="cap" muted style={styles.aside}>{` · ${aside}`}</T>}
  </T>
);

/**
 * A running lock is looked at first, so the time it took shows only for one that is neither
 * running nor deleted. Missing minutes count as 0.
 */
function lockHeadline(post: FeedPost): string {
  if (liveLock(post)) return pausedLock(post) ? 'Paused' : 'Locked in';
  return deletedLock(post) ? 'Deleted Brovik' : tookLabel(summaryNum(post, 'minutes') ?? 0);
}

function LockBody({ item }: { item: FeedItem }) {
  const { post } = item;
  const title = summaryStr(post, 'title');
  // Read for finished locks too, although only a running one needs it: a hook must not depend on a
  // condition.
  const today = useToday();
  const clock = liveLock(post) ? lockSince(post, today) : lockSpan(post);
  return (
    <View>
      {title && <T v="h3">{title}</T>}
      <Headline text={lockHeadline(post)} aside={summaryStr(post, 'modeName')} />
      {clock && (
        <T v="cap" muted num>
          {clock}
        </T>
      )}
      {timelapseOf(post) && (
        <View style={styles.film}>
          <TimelapseTile item={item} />
        </View>
      )}
    </View>
  );
}

/**
 * The headline is the time the user got up, or "Up" if that is not known. An alarm that was slept
 * through has no such time, so the alarm's own time goes beside the headline instead.
 */
function AlarmBody({ post }: { post: FeedPost }) {
  const alarm = summaryNum(post, 'alarmMin');
  const up = summaryNum(post, 'upAtMin');
  // Both numbers are compared with undefined below, and not just tested for truth, because 0 is a
  // minute to show and not a missing one.
  if (sleptThrough(post)) {
    return (
      <Headline
        text="Slept through"
        aside={alarm === undefined ? undefined : `${minuteLabel(alarm)} alarm`}
      />
    );
  }
  return <Headline text={up === undefined ? 'Up' : minuteLabel(up)} aside={wakeLate(post)} />;
}

/**
 * The photo needs `photo` to be exactly true in the summary; any other value leaves it out. A task
 * shows one photo, hence just the first of the shapes.
 */
export function TaskBody({ item: { post } }: { item: FeedItem }) {
  const took = taskTook(post);
  return (
    <View style={styles.task}>
      <T v="h2">{summaryStr(post, 'title') ?? ''}</T>
      {post.summary.photo === true && (
        <PostPhoto
          path={taskPhotoPath(post.authorId, post.id, summaryStr(post, 'photoAt'))}
          shape={photoShapes(post.summary)[0]}
        />
      )}
      {took && (
        <T v="cap" muted>
          {took}
        </T>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  aside: { fontWeight: '400', letterSpacing: 0 },
  film: { marginTop: 10 },
  task: { gap: 10 },
});
