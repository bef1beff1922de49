/*
 * Builds the paths and bodies of the app's squad requests and hands them to the helpers from calls
 * and to postOnce, which do the sending. The path functions build on one another: a comment's path
 * extends its post's path, which extends the base. The type given to a helper names the answer
 * that callers may expect, but nothing here checks the answer against it. No state is kept and no
 * error is caught here, so a failed request reaches the caller. Only stats adds something to its
 * answer, the day on which it was asked.
 */
import {
  type BlockedResult,
  type BoardMetric,
  type BoardResult,
  type CreateCommentResult,
  type CreatePostRequest,
  type CreatePostResult,
  type DayDate,
  type FeedResult,
  type FriendPosts,
  type FriendProfile,
  type GroupResult,
  type GroupsResult,
  type HandleCheck,
  type HandleResult,
  type LinkFriendResult,
  type LockedNowResult,
  localDay,
  type NotificationsResult,
  type PostDetail,
  type ReactionKind,
  type ReportRequest,
  type ScreenTimeAsksResult,
  type SearchUsersResult,
  type SetHandleResult,
  type UnreadResult,
  type WeekStats,
} from '@brovik/shared';

import { del, get, patch, post, put, query } from './calls';
import { postOnce } from './post-once';

const base = '/v2/squad';
/**
 * Keeps an id within one path segment: "a/b" becomes "a%2Fb" and adds no level to the path. An id
 * must pass through it just once, since a second pass would turn "%2F" into "%252F".
 */
const id = encodeURIComponent;
const postPath = (authorId: string, postId: string) => `${base}/posts/${id(authorId)}/${id(postId)}`;
/**
 * What postPath gives is escaped already, so only the comment's own id is escaped here.
 */
const commentPath = (authorId: string, postId: string, commentId: string) =>
  `${postPath(authorId, postId)}/comments/${id(commentId)}`;
const groupPath = (groupId: string) => `${base}/groups/${id(groupId)}`;
const friendPath = (userId: string) => `${base}/friends/${id(userId)}`;

/** `readOn` is the day that its figures call today. */
export type ReadWeek = WeekStats & { readOn: DayDate };

/** The squad backend: one method for each of its calls. */
export const squadApi = {
  feed: () => get<FeedResult>(`${base}/feed`),
  createPost: (request: CreatePostRequest) => postOnce<CreatePostResult>(`${base}/posts`, request),
  // The path holds the post's id alone, so postPath, which puts the author's id before it, doesn't
  // fit here.
  deletePost: (postId: string) => del(`${base}/posts/${id(postId)}`),
  post: (authorId: string, postId: string) => get<PostDetail>(postPath(authorId, postId)),
  react: (authorId: string, postId: string, kind: ReactionKind = 'bump') =>
    post(`${postPath(authorId, postId)}/react`, { kind }),
  // Takes no kind, unlike react: the path is the same whichever reaction was given.
  unreact: (authorId: string, postId: string) => del(`${postPath(authorId, postId)}/react`),
  comment: (authorId: string, postId: string, text: string, replyTo?: string) =>
    postOnce<CreateCommentResult>(`${postPath(authorId, postId)}/comments`, { text, replyTo }),
  deleteComment: (authorId: string, postId: string, commentId: string) =>
    del(commentPath(authorId, postId, commentId)),
  bumpComment: (authorId: string, postId: string, commentId: string) =>
    post(`${commentPath(authorId, postId, commentId)}/bump`),
  unbumpComment: (authorId: string, postId: string, commentId: string) =>
    del(`${commentPath(authorId, postId, commentId)}/bump`),

  board: (metric: BoardMetric) => get<BoardResult>(`${base}/board?metric=${metric}`),
  stats: async (groupId?: string): Promise<ReadWeek> => {
    // Read before the request goes out: a week asked for at 23:59 and answered at 00:01 carries
    // the day on which it was asked. Read after the await, it would carry the next one.
    const readOn = localDay();
    // Standing last, readOn wins over a field of the same name in the answer.
    return { ...(await get<WeekStats>(`${base}/stats${query({ group: groupId })}`)), readOn };
  },

  groups: () => get<GroupsResult>(`${base}/groups`),
  createGroup: (name: string) => postOnce<GroupResult>(`${base}/groups`, { name }),
  renameGroup: (groupId: string, name: string) => patch(groupPath(groupId), { name }),
  deleteGroup: (groupId: string) => del(groupPath(groupId)),
  leaveGroup: (groupId: string) => post(`${groupPath(groupId)}/leave`),
  inviteToGroup: (groupId: string, userId: string) => post(`${groupPath(groupId)}/invite`, { userId }),
  removeFromGroup: (groupId: string, userId: string) => del(`${groupPath(groupId)}/members/${id(userId)}`),
  acceptGroup: (groupId: string) => post(`${groupPath(groupId)}/accept`),
  // Deletes at the path to which inviteToGroup posts, but names no user, whereas removeFromGroup
  // has the member's id in its path.
  declineGroup: (groupId: string) => del(`${groupPath(groupId)}/invite`),

  askScreenTime: (userId: string) => post(`${friendPath(userId)}/screen-time-ask`),
  screenTimeAsks: () => get<ScreenTimeAsksResult>(`${base}/screen-time-asks`),
  answerScreenTimeAsks: () => post(`${base}/screen-time-asks/answer`),
  lockedNow: () => get<LockedNowResult>(`${base}/locked-now`),

  myHandle: () => get<HandleResult>(`${base}/handle`),
  checkHandle: (handle: string) => get<HandleCheck>(`${base}/handle/check${query({ handle })}`),
  /** Fails with status 409 when another user has the handle. */
  setHandle: (handle: string) => put<SetHandleResult>(`${base}/handle`, { handle }),
  searchUsers: (text: string) => get<SearchUsersResult>(`${base}/users/search${query({ q: text })}`),

  // Carries the same invites flag as unread, so that the list and the count are asked for on the
  // same terms.
  notifications: () => get<NotificationsResult>(`${base}/notifications?invites=1`),
  unread: () => get<UnreadResult>(`${base}/notifications/unread?invites=1`),
  markSeen: () => post(`${base}/notifications/seen`),

  friend: (userId: string) => get<FriendProfile>(friendPath(userId)),
  friendPosts: (userId: string, before?: string) =>
    get<FriendPosts>(`${friendPath(userId)}/posts${query({ before })}`),
  /** Fails with status 409 when the friend has just locked in. */
  ping: (userId: string, anonymous: boolean) => postOnce(`${friendPath(userId)}/ping`, { anonymous }),
  linkFriend: (ref: string) => post<LinkFriendResult>(`${base}/friends/link`, { ref }),

  report: (request: ReportRequest) => post(`${base}/reports`, request),
  block: (userId: string) => post(`${base}/blocks/${id(userId)}`),
  unblock: (userId: string) => del(`${base}/blocks/${id(userId)}`),
  blocked: () => get<BlockedResult>(`${base}/blocks`),
  muteCheckins: (userId: string) => post(`${base}/mutes/${id(userId)}`, { kind: 'checkin' }),
  // The kind stands in the query here and in the body in muteCheckins; both must name the same one
  // for this call to match that one.
  unmuteCheckins: (userId: string) => del(`${base}/mutes/${id(userId)}?kind=checkin`),
};
