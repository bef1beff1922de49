/*
 * Shows the notifications in a new and an earlier section, and lets the reader answer friend
 * requests and squad invites in their rows. `useSquad` holds the list. An answer changes that held
 * list at once through `change`, then asks the backend; if that fails, `withNews` puts the old
 * item back and the list is read again. Apart from that, each new list seen while the screen has
 * focus quiets the bell and is reported to the backend as seen.
 */
import type { SquadNotification } from '@brovik/shared';
import { useIsFocused } from 'expo-router';
import { useEffect, useRef } from 'react';

import { squadApi } from '@/api/squad';
import { useBell, useSquad } from '@/store/squad';
import { Empty, Group, haptic, LoadError, Page, Skeleton } from '@/ui';

import { answerRequest } from '../people/add-friend';
import { answerInvite } from '../squads/invite-cards';
import { NotificationRow } from './notification-row';

const TITLE = 'Notifications';

/**
 * Drops an item of the same id before adding, so that one still in the list isn't doubled and a
 * declined invite, which is gone from it, returns. The sort then finds its place: ISO times
 * compare as text, so "2026-03-03…" comes before "2026-03-02…".
 */
const withNews = (items: readonly SquadNotification[], news: SquadNotification) =>
  [...items.filter(({ id }) => id !== news.id), news].sort((a, b) => b.at.localeCompare(a.at));

/** What friends did, newest first; what they ask is answered in place. */
export function NotificationsScreen() {
  const { data, error, setData, refresh } = useSquad(squadApi.notifications, []);
  const focused = useIsFocused();
  const items = data?.items;

  // The list last marked as seen, compared by identity. Coming back with the same list marks
  // nothing; a re-read or an answer makes a new array and marks again.
  const marked = useRef<typeof items>(undefined);
  useEffect(() => {
    // Back on the screen, what is new since has yet to come: marked before that, it would stand among the earlier ones.
    if (!focused || !items || items === marked.current) return;
    marked.current = items;
    useBell.getState().clear();
    // A failure is dropped. The items held here keep their `unread`, so rows don't jump to
    // "Earlier" while they are being read.
    squadApi.markSeen().catch(() => {});
  }, [focused, items]);

  // `next` returns an array for `flatMap`: one item replaces the old one, an empty array takes it
  // out. An id that is no longer held changes nothing.
  const change = (id: string, next: (news: SquadNotification) => SquadNotification[]) =>
    setData((held) => held && { items: held.items.flatMap((news) => (news.id === id ? next(news) : news)) });

  // `asked` is the item as it was at the tap, still pending, which is what makes it fit to be put
  // back after a failure.
  async function answer(asked: SquadNotification, accept: boolean) {
    const { id, group, actor } = asked;
    if (accept) haptic.success();
    // A declined invite disappears, while a declined friend request stays without its buttons and
    // reads "sent you a friend request". An accepted one gets `friend: true` and reads "and you
    // are friends now".
    change(id, (news) => {
      if (group) return accept ? [{ ...news, pending: false }] : [];
      return [{ ...news, pending: false, actor: { ...actor, friend: accept } }];
    });
    // Failure comes back as a falsy answer, not as an exception: `answerRequest` has told the user
    // by then.
    const answered = group ? await answerInvite(group, accept) : await answerRequest(actor, accept);
    if (answered) return;
    // Reading them again may fail, too. Others may have been answered meanwhile.
    setData((held) => held && { items: withNews(held.items, asked) });
    await refresh();
  }

  if (!items) {
    return (
      <Page title={TITLE}>
        {error === null ? (
          [0, 1, 2].map((row) => <Skeleton key={row} height={64} />)
        ) : (
          <LoadError what="your notifications" onRetry={refresh} />
        )}
      </Page>
    );
  }
  const section = (header: string, news: readonly SquadNotification[]) =>
    news.length > 0 && (
      <Group header={header}>
        {news.map((one) => (
          <NotificationRow key={one.id} news={one} onAnswer={(accept) => answer(one, accept)} />
        ))}
      </Group>
    );
  return (
    <Page title={TITLE} gap={14}>
      {items.length === 0 && (
        <Empty
          icon="bell"
          title="Nothing yet"
          sub="When friends bump or comment on your posts, or want to be friends, it shows up here."
        />
      )}
      {section(
        'New',
        items.filter(({ unread }) => unread),
      )}
      {section(
        'Earlier',
        items.filter(({ unread }) => !unread),
      )}
    </Page>
  );
}
