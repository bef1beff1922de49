import { minutesLabel } from '@brovik/shared';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { WeekStats, WeekStatsEntry } from '@/api/squad';
import type { SquadData } from '@/store/squad';
import { BrovikIcon, Btn, Empty, Group, LinkBtn, light, Row, Skeleton, T } from '@/ui';

import { squadHref } from '../squad-href';
import { TextPill, UserAvatar } from '../squad-look';
import type { OwnScreenTime } from './own-screen-time';

export interface FriendsWeekProps {
  stats: Pick<SquadData<WeekStats>, 'data' | 'error' | 'refresh'>;
  screen: OwnScreenTime | undefined;
  squadId?: string;
  /** Given with a squad: invites people to it. */
  onInvite?: () => void;
}

const HEADER = 'Last 7 days';

/** The user's last seven days beside their friends'. */
export function FriendsWeek({ stats: { data, error, refresh }, squadId }: FriendsWeekProps) {
  if (!data) {
    if (error === null) return <FriendsWeekSkeleton />;
    return (
      <View style={styles.failed}>
        <T v="sub" muted>
          Couldn't load this week.
        </T>
        <LinkBtn label="Try again" onPress={refresh} />
      </View>
    );
  }
  if (!squadId && data.entries.every(({ user }) => user.me)) {
    return (
      <Empty
        icon="users"
        title="Add your friends"
        sub="See everyone's week side by side."
        action={
          <Btn icon="userPlus" label="Add friends" onPress={() => router.push(squadHref('/squad/find'))} />
        }
      />
    );
  }
  return (
    <Group header={HEADER}>
      {data.entries.map((entry) => (
        <WeekRow key={entry.user.userId} {...entry} />
      ))}
    </Group>
  );
}

const WeekRow = ({ user, lockIns, workouts, screenMinutes7d }: WeekStatsEntry) => (
  <Row
    lead={<UserAvatar user={user} size={28} />}
    label={user.name}
    sub={screenMinutes7d ? `${minutesLabel(screenMinutes7d)} on the phone` : undefined}
    chevron={false}
    value={
      <View style={styles.figures}>
        <Figure icon="lock" name="Lock-ins this week" value={lockIns} />
        <Figure icon="dumbbell" name="Workouts this week" value={workouts} />
      </View>
    }
    onPress={
      user.friend ? () => router.push(squadHref('/squad/friend/[id]', { id: user.userId })) : undefined
    }
  />
);

interface FigureProps {
  icon: 'lock' | 'dumbbell';
  name: string;
  /** Null when it isn't shared. */
  value: number | null;
}

const Figure = ({ icon, name, value }: FigureProps) => (
  <View role="img" aria-label={`${name}: ${value ?? 'not shared'}`} style={styles.figure}>
    <BrovikIcon name={icon} size={15} color={light.text3} />
    <T v="sub" num muted={value === null} style={styles.value}>
      {value ?? '—'}
    </T>
  </View>
);

export const FriendsWeekSkeleton = () => (
  <Group header={HEADER}>
    {[58, 46, 54].map((width) => (
      <View key={width} style={styles.skeleton}>
        <Skeleton round height={28} />
        <TextPill v="body" width={width} />
      </View>
    ))}
  </Group>
);

const styles = StyleSheet.create({
  failed: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  figures: { flexDirection: 'row', gap: 14 },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  value: { minWidth: 18, textAlign: 'right', fontWeight: '600' },
  skeleton: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 52, paddingHorizontal: 16 },
});
