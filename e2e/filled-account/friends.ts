import type { Fill } from './person';

export const fillFriends: Fill = async ({ me, friend }) => {
  await me.call('POST /friends/request', { friendUserId: friend.userId });
  await friend.call('POST /friends/respond', { fromUserId: me.userId, accept: true });
  for (const { call } of [friend, me]) {
    await call('POST /v2/squad/tasks', { title: 'Finish the second chapter', status: 'doing' });
  }
  return {};
};
