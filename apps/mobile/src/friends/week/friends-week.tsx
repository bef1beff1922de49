/*
 * Shows the last seven days of the user and their friends, or of one squad when squadId is given.
 * The outcome is decided in order: without data a skeleton or a retry line, with nobody but the
 * user an offer to add friends, and otherwise the table. Entries go through entriesOn with the
 * current day before they are drawn. A screen time loop runs alongside and is handed the same
 * refresh as the table.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { ReadWeek } from '@/api/squad';
import type { SquadData } from '@/store/squad';
import { Btn, Empty, Group, Skeleton, useToday } from '@/ui';

import { openSquad } from '../squad-href';
import { NotLoadedLine, TextPill } from '../squad-look';
import type { OwnScreenTime } from './own-screen-time';
import { HeaderRow } from './table-header';
import { useScreenTimeLoop } from './use-screen-time-loop';
import { NAME_INSET, WeekTable } from './week-table';
import { columnWidths, entriesOn, WEEK_COLUMNS } from './week-view';

export interface FriendsWeekProps {
  stats: Pick<SquadData<ReadWeek>, 'data' | 'error' | 'refresh'>;
  screen: OwnScreenTime | undefined;
  squadId?: string;
  /** How many are in the squad. */
  people?: number;
  /** Given with a squad: invites people to it. */
  onInvite?: () => void;
}

/** The user's last seven days beside their friends'. */
export function FriendsWeek({ stats, screen, squadId, people, onInvite }: FriendsWeekProps) {
  const { data, error, refresh } = stats;
  const today = useToday();
  const own = data?.entries.find(({ user }) => user.me);
  // Stands above the returns because a hook has to run on every render. Until data arrive, own is
  // undefined, which isn't null, so fast turns on only once the user's own entry is there without
  // its screen time.
  useScreenTimeLoop({ on: screen === 'on', fast: own?.screenMinutes === null, refresh });

  // Data come before errors: while some are held, a failed refresh leaves the table up.
  if (!data)
    return error === null ? <FriendsWeekSkeleton people={people} /> : <NotLoaded onRetry={refresh} />;
  // An empty list passes every() too, so no entries at all also lead here. A squad with just the
  // user in it still gets its table, where onInvite is of use.
  if (!squadId && data.entries.every(({ user }) => user.me)) return <NoFriends />;
  const shown = { ...data, entries: entriesOn(today, data) };
  return <WeekTable stats={shown} screen={screen} refresh={refresh} onInvite={onInvite} />;
}

const NoFriends = () => (
  <Empty
    icon="users"
    title="Add your friends"
    sub="See everyone's week side by side."
    action={<Btn icon="userPlus" label="Add friends" onPress={openSquad('/squad/find')} />}
  />
);

/**
 * Has the same header as the skeleton, so the heading stays when loading fails.
 */
const NotLoaded = ({ onRetry }: { onRetry: () => void }) => (
  <Group header="Last 7 days">
    <NotLoadedLine text="Couldn't load this week." onRetry={onRetry} />
  </Group>
);

/** The widths of what will stand in a row: the name, today's screen time. */
const ROWS = [
  [58, 44],
  [46, 40],
  [54, 44],
] as const;

/**
 * With more people than ROWS has entries, the widths repeat: the fourth row has at = 3, and 3 % 3
 * = 0 gives 58 and 44 again. Zero people leave the header alone.
 */
export function FriendsWeekSkeleton({ people = ROWS.length }: { people?: number }) {
  const { width, fontScale } = useWindowDimensions();
  const widths = columnWidths(width, fontScale);
  return (
    <View aria-busy>
      <Group header="Last 7 days" inset={NAME_INSET}>
        <HeaderRow widths={widths} sort="screenWeek" />
        {Array.from({ length: people }, (_, at) => {
          const [name, today] = ROWS[at % ROWS.length] ?? ROWS[0];
          const pills = { lockIns: 12, workouts: 12, screenToday: today, screenWeek: 30 };
          return (
            <View key={at} style={styles.row}>
              <Skeleton round height={28} />
              <View style={styles.name}>
                <TextPill v="sub" width={name} />
              </View>
              {WEEK_COLUMNS.map(({ key }) => (
                <View key={key} style={[styles.cell, { width: widths[key] }]}>
                  <TextPill v="sub" width={pills[key]} />
                </View>
              ))}
            </View>
          );
        })}
      </Group>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 56, paddingLeft: 30, paddingRight: 14 },
  name: { flex: 1, marginLeft: 8 },
  cell: { alignItems: 'flex-end' },
});
