/*
 * Shows one post as a page: its card, the set-by-set workout or a hint in its place, the comment
 * thread, who bumped it, and what the viewer can do with a post of their own. The data and the
 * actions come from usePost, which changes the held detail first and tells the backend after.
 * PostScreen adds the comment being answered, which the thread sets and the comment box reads.
 * Inside the card, Body picks what to draw by the post's kind.
 */
import {
  counted,
  type FeedPost,
  isDoingTask,
  isWorkoutPost,
  minutesLabel,
  type PostDetail,
  type SquadComment,
} from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { openTaskMenu } from '@/focus/tasks/mark-done';
import { CardioDone } from '@/gym/cardio/cardio-done';
import { useMassUnit, useUnitFor } from '@/store/units';
import {
  Card,
  DeleteRow,
  Empty,
  Group,
  LoadError,
  Page,
  Press,
  Row,
  Said,
  Skeleton,
  showConfirm,
  T,
  useCloseTo,
  useToday,
} from '@/ui';

import { isLockPost, summaryNum, summaryStr } from '../feed/post-summary';
import { postNote, postTitle, topLine } from '../feed/post-texts';
import { TimelapseTile } from '../feed/timelapse-tile';
import { openPerson, openSquad } from '../squad-href';
import { Hint, UserAvatar } from '../squad-look';
import { CheckinBody } from './checkin-body';
import { CommentBox, type CommentBoxHandle } from './comment-box';
import { type CommentActions, CommentRow } from './comment-row';
import { InlineStats } from './inline-stats';
import { takeOutFriend } from './kept-posts';
import { LiftPhotos } from './lift-body';
import { LiftedWith } from './lifted-with';
import { MealBody } from './meal-body';
import { openCommentMenu, openPostMenu } from './menus';
import { TaskBody } from './post-body';
import { postFigures } from './post-figures';
import { PostHeader } from './post-header';
import { Reactions } from './reactions';
import { goesWith, threadComments } from './thread';
import { usePost } from './use-post';
import { WorkoutSets } from './workout-sets';

/** One post with its thread. */
export function PostScreen() {
  const { author, id, comment } = useLocalSearchParams<{ author: string; id: string; comment?: string }>();
  const { detail, error, refresh, ...post } = usePost(author, id);
  const [target, setTarget] = useState<SquadComment>();
  const box = useRef<CommentBoxHandle>(null);
  const unitFor = useUnitFor();
  const close = useCloseTo('/squad');
  // The hooks all stand above this return, so that they run in the same order before and after the
  // detail arrives.
  if (!detail) return <Without error={error} onRetry={refresh} />;

  const { item, comments, workout, reactors } = detail;
  const own = item.author.me === true;
  const bumped = item.mine === 'bump';

  // These go to each row of the thread. A reply only sets the target here; the comment box reads
  // it when the text is sent.
  const threadActions: CommentActions = {
    reply: setTarget,
    bump: post.bumpComment,
    more: (about) =>
      openCommentMenu(item.post, about, (outcome) => {
        // A block leaves the page, since the thread belongs to a post that may go with the friend.
        // Other outcomes hide the comment, and the menu gets back the function that can restore
        // it.
        if (outcome === 'block') {
          close();
          return takeOutFriend(about.user.userId);
        }
        const deleted = outcome === 'delete';
        // Stops replying when the comment being answered goes. With a1 held as a reply to a,
        // deleting a clears the target because a1 goes along; when a is hidden without being
        // deleted, a1 stays and so does the target.
        setTarget((held) => (held && goesWith(held, about, deleted) ? undefined : held));
        return post.hideComment(about, deleted);
      }),
  };
  // On the viewer's own post there is a menu only while it is a task being done, and its result
  // replaces the post inside the held item. Otherwise this is false, which the card gets as
  // undefined. On someone else's post the menu can close the page.
  const more = own
    ? isDoingTask(item.post) &&
      (() => openTaskMenu(item.post, (done) => post.setItem((held) => ({ ...held, post: done }))))
    : () => openPostMenu(item, close);
  return (
    <Page
      title={postTitle(item.post, { typed: false })}
      gap={12}
      rideKeyboard
      footerBackdrop
      right={
        own ? undefined : { label: bumped ? 'Bumped' : 'Bump', bold: true, onPress: () => post.react('bump') }
      }
      footer={
        <CommentBox
          ref={box}
          target={target}
          autoFocus={comment === '1'}
          onStopReplying={() => setTarget(undefined)}
          onSend={async (text) => {
            // Clears the reply state at once, while this closure still holds the old target for
            // the request and for putting it back.
            setTarget(undefined);
            const isPosted = await post.send(text, target);
            // The wait lasts through the alert after a failure, and a successful second try counts
            // as posted. The target returns only if the box took the text back, so that a restored
            // text still answers the same comment.
            if (!isPosted && box.current?.takeBack(text)) setTarget(target);
          }}
        />
      }
    >
      <Said text={postTitle(item.post, { typed: false })} />
      <PostCard detail={detail} onMore={more || undefined}>
        <Reactions
          item={{ ...item, comments: comments.length }}
          onReact={post.react}
          onComment={() => box.current?.focus()}
        />
      </PostCard>
      {workout && <WorkoutSets item={item} workout={workout} />}
      <CardioDone cardio={workout?.cardio} />
      {!workout && isWorkoutPost(item.post) && (
        <Hint text={topLine(item.post, unitFor) ?? "The set-by-set isn't available for this workout."} />
      )}
      <Comments comments={comments} {...threadActions} />
      {reactors.length > 0 && (
        <Group header="Bumped by">
          {reactors.map((user) => (
            <Row
              key={user.userId}
              lead={<UserAvatar user={user} size={28} />}
              label={user.name}
              onPress={openPerson(user)}
            />
          ))}
        </Group>
      )}
      {own && (
        <OwnPost
          post={item.post}
          remove={() => {
            // Not awaited: remove takes the post off the lists before its request is answered, so
            // the page can close right away. On failure it puts the post back and reports that
            // itself.
            void post.remove();
            close();
          }}
        />
      )}
    </Page>
  );
}

/**
 * Stands in while there is no detail. A 404 gets no retry, any other error does, and a null error
 * means that the answer is still awaited, so skeletons show.
 */
const Without = ({ error, onRetry }: { error: number | null; onRetry: () => void }) => (
  <Page title="">
    {error === 404 ? (
      <Empty
        icon="eye"
        title="Not shared with you"
        sub="This post was deleted, or its owner changed who can see it."
      />
    ) : error !== null ? (
      <LoadError what="this post" onRetry={onRetry} />
    ) : (
      <>
        <Skeleton height={170} />
        <Skeleton height={220} />
      </>
    )}
  </Page>
);

interface PostCardProps {
  detail: PostDetail;
  onMore?: () => void;
  children: ReactNode;
}

function PostCard({ detail: { item, workout }, onMore, children }: PostCardProps) {
  const { post } = item;
  const isLock = isLockPost(post);
  // The workout's own duration wins and the summary's fills in when it is missing. A duration of 0
  // is kept by ?? but then gives no label, as the header's extra tests for truth.
  const minutes = isLock ? undefined : (workout?.durationMin ?? summaryNum(post, 'durationMin'));
  const caption = post.caption && <T>{post.caption}</T>;
  return (
    <Card style={styles.card}>
      <PostHeader item={item} extra={minutes ? minutesLabel(minutes) : undefined} onMore={onMore} />
      {isLock && caption}
      <Body item={item} workout={workout} />
      {isLock && <TimelapseTile item={item} />}
      <LiftedWith item={item} />
      {!isLock && caption}
      {children}
    </Card>
  );
}

/**
 * Check-ins and tasks return early, and every other kind but a meal shares the figures block. Both
 * hooks come first, because the kind decides which return is taken.
 */
function Body({ item, workout }: Pick<PostDetail, 'item' | 'workout'>) {
  const unit = useMassUnit();
  const today = useToday();
  const { post, author } = item;
  if (post.kind === 'checkin') return <CheckinBody item={item} />;
  if (post.kind === 'task') return <TaskBody item={item} />;
  if (post.kind !== 'meal') {
    const title = isLockPost(post) && summaryStr(post, 'title');
    const note = postNote(post, today);
    const figures = (
      <View style={styles.figures}>
        {title && <T v="h3">{title}</T>}
        <InlineStats items={postFigures(item, workout, unit)} />
        {note && (
          <T v="cap" muted num>
            {note}
          </T>
        )}
      </View>
    );
    // Workout posts hand the figures to LiftPhotos as children; the rest show them bare.
    return isWorkoutPost(post) ? <LiftPhotos item={item}>{figures}</LiftPhotos> : figures;
  }

  // Only the viewer's own meal with an id in its summary can be pressed to edit. A friend's meal,
  // or one without that id, shows the same body without the press.
  const meal = author.me && summaryStr(post, 'mealId');
  if (!meal) return <MealBody item={item} />;
  return (
    <Press
      aria-label="Edit meal"
      onPress={openSquad('/squad/meal/[id]', { id: meal })}
      pressedStyle={styles.dimmed}
    >
      <MealBody item={item} />
    </Press>
  );
}

function Comments({ comments, ...actions }: { comments: readonly SquadComment[] } & CommentActions) {
  // Holds the ids of the first render and is never updated, so that comments added later are
  // marked new and those there on opening are not. This works because PostScreen mounts the thread
  // only once it has the detail.
  const [first] = useState(() => new Set(comments.map(({ id }) => id)));
  return (
    <View>
      <Said text={counted(comments.length, 'comment')} />
      <Group header={comments.length > 0 ? `Comments · ${comments.length}` : 'Comments'}>
        {comments.length === 0 ? (
          <View style={styles.none}>
            <T v="sub" muted>
              No comments yet. Say something.
            </T>
          </View>
        ) : (
          <View style={styles.thread}>
            {threadComments(comments).map((row) => (
              <CommentRow key={row.comment.id} isNew={!first.has(row.comment.id)} {...row} {...actions} />
            ))}
          </View>
        )}
      </Group>
    </View>
  );
}

/**
 * Begins with a space because it is joined straight onto the question's first sentence.
 */
const WORKOUT_STAYS = ' The workout itself stays in your history.';
/** What is left of a post that is deleted. */
const STAYS: Record<FeedPost['kind'], string> = {
  workout: WORKOUT_STAYS,
  pr: WORKOUT_STAYS,
  run: WORKOUT_STAYS,
  meal: ' The meal stays in your food log.',
  prep: '',
  task: '',
  alarm: '',
  checkin: '',
  lock_session: '',
  verified_lockin: '',
};

/** A lock-in's post goes with the lock-in. */
const isLockIns = ({ id }: FeedPost) => id.startsWith('ls-');

/**
 * A check-in gets a hint instead of a delete row, and a post whose id starts with ls- gets
 * nothing. For the others, remove runs only from the Delete button of the confirmation.
 */
function OwnPost({ post, remove }: { post: FeedPost; remove: () => void }) {
  if (post.kind === 'checkin') return <Hint text="To stop sharing this check-in, open its scan in Gym." />;
  if (isLockIns(post)) return null;
  const ask = () =>
    showConfirm('Delete this post?', `Friends won't see it anymore.${STAYS[post.kind]}`, {
      text: 'Delete',
      style: 'destructive',
      onPress: remove,
    });
  return (
    <Group>
      <DeleteRow label="Delete post" onPress={ask} />
    </Group>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  figures: { gap: 6 },
  dimmed: { opacity: 0.6 },
  none: { padding: 16 },
  thread: { paddingVertical: 6 },
});
