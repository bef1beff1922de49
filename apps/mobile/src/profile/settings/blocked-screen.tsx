/*
 * Lists the blocked people and lets the user unblock them after a confirmation. The person leaves
 * the list before the backend answers, and comes back with a message if the request fails. The
 * list is then read again to match the backend.
 */
import type { SquadUser } from '@brovik/shared';

import { squadApi } from '@/api/squad';
import { firstWord } from '@/friends/people/names';
import { ActionChip, UserAvatar } from '@/friends/squad-look';
import { useSquad } from '@/store/squad';
import { Empty, Group, LoadError, Page, Row, Skeleton, showConfirm, showFailure } from '@/ui';

/** The people whom the user has blocked, with the way back. */
export function BlockedScreen() {
  const { data, error, setData, refresh } = useSquad(squadApi.blocked, []);

  const unblock = async (user: SquadUser) => {
    const { userId, name } = user;
    // Takes the list as an argument, so that it works on what is held at that moment and not on
    // what this render saw.
    const others = (users: readonly SquadUser[]) => users.filter((other) => other.userId !== userId);
    setData((held) => held && { users: others(held.users) });
    try {
      await squadApi.unblock(userId);
    } catch (error) {
      // The person goes to the top, not to the former place. Filtering first keeps them from
      // appearing twice if the list has regained them meanwhile.
      showFailure(`Couldn't unblock ${firstWord(name)}`, error);
      // Reading the list again may fail, too. Others may have been unblocked meanwhile.
      setData((held) => held && { users: [user, ...others(held.users)] });
      void refresh();
    }
  };
  const ask = (user: SquadUser) =>
    showConfirm(
      `Unblock ${firstWord(user.name)}?`,
      "You'll see each other again. To be friends, one of you adds the other.",
      { text: 'Unblock', onPress: () => void unblock(user) },
    );

  // Null data means that nothing has been read yet, and the error then decides between skeleton
  // and retry. Once there is a list, it stays on screen even if a later read fails.
  return (
    <Page title="Blocked people" gap={12}>
      {data === null ? (
        error === null ? (
          <Skeleton height={160} />
        ) : (
          <LoadError what="blocked people" onRetry={refresh} />
        )
      ) : data.users.length === 0 ? (
        <Empty icon="shield" title="No one is blocked" sub="Block someone from the ⋯ on their post." />
      ) : (
        <Group note="Blocked people can't see your posts, and you don't see theirs.">
          {data.users.map((user) => (
            <Row
              key={user.userId}
              lead={<UserAvatar user={user} />}
              label={user.name}
              trail={
                <ActionChip label="Unblock" aria-label={`Unblock ${user.name}`} onPress={() => ask(user)} />
              }
            />
          ))}
        </Group>
      )}
    </Page>
  );
}
