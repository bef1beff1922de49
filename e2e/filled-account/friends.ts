/*
 * Makes the two accounts friends and gives both something to show: a lock-in, screen time, tasks,
 * a workout, a shared meal and a group. The friend's finished task becomes a post, which the owner
 * of the account comments on and reacts to. Ids from the answers build the addresses at the end.
 */
import { type FeedPost, localDay } from '@brovik/shared';
import { type Fill, PHOTO } from './person';

export const fillFriends: Fill = async ({ me, friend, daysAgo }) => {
  // The friend locks in 0.05 days, or 72 minutes, ago and unlocks at the present, so the lock-in
  // has a length.
  daysAgo(0.05);
  await friend.call('POST /lock/toggle', { locked: true });
  daysAgo(0);
  await friend.call('POST /lock/emergency-unlock');
  await me.call('POST /friends/request', { friendUserId: friend.userId });
  await friend.call('POST /friends/respond', { fromUserId: me.userId, accept: true });
  await friend.call('PUT /v2/squad/handle', { handle: 'alex_moreno' });
  // `call` can be taken out of the person, since it holds the session's token in its closure and
  // doesn't use `this`.
  for (const { call } of [friend, me]) {
    await call('POST /screentime', { day: localDay(), screenMinutes: 95 });
    await call('POST /v2/squad/tasks', { title: 'Finish the second chapter', status: 'doing' });
  }
  const bench = { name: 'Bench Press', sets: [{ weightLb: 135, reps: 8 }] };
  await friend.call('POST /v2/gym/workouts', { date: localDay(), title: 'Push', exercises: [bench] });
  const soup = { date: localDay(), name: 'Lentil soup', kcal: 420, proteinG: 20, carbsG: 60, fatG: 9 };
  const { meal } = await me.call<{ meal: { id: string } }>('POST /v2/fuel/meals', {
    ...soup,
    source: 'custom',
    share: true,
  });

  const shared = { title: 'Sort the receipts', status: 'done', photo: PHOTO };
  const { post } = await friend.call<{ post: FeedPost }>('POST /v2/squad/tasks', shared);
  const page = `/squad/post/${post.authorId}/${post.id}`;
  // `replace` with a string changes the first match alone, so "/squad/post/a/b" becomes
  // "/squad/posts/a/b" and an id that contains "post" stays whole.
  await me.call(`POST /v2${page.replace('post', 'posts')}/comments`, { text: 'All of them?' });
  await me.call(`POST /v2${page.replace('post', 'posts')}/react`, { kind: 'bump' });

  const { group } = await me.call<{ group: { id: string } }>('POST /v2/squad/groups', {
    name: 'Early birds',
  });
  await me.call(`POST /v2/squad/groups/${group.id}/invite`, { userId: friend.userId });
  // The screen takes a JSON list as one parameter, so its quotes and brackets have to be encoded.
  const photos = encodeURIComponent(JSON.stringify([`/v2/media/tasks/${post.authorId}/${post.id}`]));
  return {
    '/squad/photos': ['/squad/photos', `/squad/photos?photos=${photos}`],
    '/squad/post/[author]/[id]': page,
    '/squad/meal/[id]': `/squad/meal/${meal.id}`,
    '/squad/friend/[id]': `/squad/friend/${friend.userId}`,
    '/squad/friend-posts/[id]': `/squad/friend-posts/${friend.userId}`,
    '/squad/squad-edit': ['/squad/squad-edit', `/squad/squad-edit?id=${group.id}`],
    '/squad/squad-invite': ['/squad/squad-invite', `/squad/squad-invite?id=${group.id}`],
  };
};
