import type { SquadNotification } from '@brovik/shared';
import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

import { api } from '@/api/account';
import { squadApi } from '@/api/squad';
import { useBell, useSquad } from '@/store/squad';
import { Empty, Group, haptic, LoadError, Page, Skeleton } from '@/ui';

import { squadActions } from '../squads/squads-store';
import { NotificationRow } from './notification-row';

const TITLE = 'Notifications';

/** What friends did, newest first; what they ask is answered in place. */
export function NotificationsScreen() {
  const { data, error, setData, refresh } = useSquad(squadApi.notifications, []);
  const [accepted, setAccepted] = useState<ReadonlySet<string>>(new Set());
  const focused = useIsFocused();
  const items = data?.items;

  useEffect(() => {
    if (!focused || !items) return;
    useBell.getState().clear();
    squadApi.markSeen().catch(() => {});
  }, [focused, items]);

  const change = (id: string, next: (news: SquadNotification) => SquadNotification[]) =>
    setData((held) => held && { items: held.items.flatMap((news) => (news.id === id ? next(news) : news)) });
  const mark = (id: string, isAccepted: boolean) =>
    setAccepted((held) => {
      const others = [...held].filter((other) => other !== id);
      return new Set(isAccepted ? [...others, id] : others);
    });

  async function answer({ id, group, actor }: SquadNotification, accept: boolean) {
    if (accept) haptic.success();
    mark(id, accept);
    change(id, (news) => (group && !accept ? [] : [{ ...news, pending: false }]));
    const taken = group
      ? await squadActions.answer({ groupId: group.id }, accept)
      : await api.respondFriend(actor.userId, accept).then(
          () => true,
          () => false,
        );
    if (taken) return;
    mark(id, false);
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
          <NotificationRow
            key={one.id}
            news={one}
            accepted={accepted.has(one.id)}
            onAnswer={(accept) => answer(one, accept)}
          />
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
