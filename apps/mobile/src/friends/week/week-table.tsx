/*
 * Shows how each person's last seven days compare, one ranked row per person, with the figures in
 * columns. The table keeps which column ranks and whom the user asked for screen time today; the
 * entries come from outside and are read again through refresh. Each row lays its content over a
 * full-size button that speaks the row and opens a friend's page, while smaller buttons on top
 * ping, add, ask or set up. Widths are worked out once here and handed to the head and all rows.
 */
import type { DayDate, SquadUser, WeekStats } from '@brovik/shared';
import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, useWindowDimensions, View } from 'react-native';

import { failureText } from '@/api/req';
import { squadApi } from '@/api/squad';
import { FitText, Group, light, Press, Row, Said, showToast, useToday } from '@/ui';

import { firstName } from '../people/names';
import { openSquad } from '../squad-href';
import { UserAvatar } from '../squad-look';
import { AddFriendButton, PingButton } from './nudges';
import type { OwnScreenTime } from './own-screen-time';
import { openPing, usePingState } from './pings';
import { HeaderRow } from './table-header';
import {
  type ColumnKey,
  columnOf,
  columnWidths,
  inColumn,
  nameLines,
  type RankedEntry,
  rankEntries,
  rowLabel,
} from './week-view';

/**
 * These add up to where a name starts: 8 + 16 + 6 + 28 + 8 = 66. The last 8 is the row's gap of 6
 * plus the name's own margin of 2, so a change to GAP keeps the names in place relative to the
 * faces.
 */
const RANK = 16;
const FACE = 28;
const GAP = 6;
const INSET = 8;
/** Where the names begin. */
export const NAME_INSET = INSET + RANK + GAP + FACE + 8;

/**
 * An undefined screen means that it hasn't been read yet; the own row then shows plain figures,
 * and no button flashes up. The presence of onInvite also tells a squad's table from that of all
 * friends.
 */
interface WeekTableProps {
  stats: WeekStats;
  screen: OwnScreenTime | undefined;
  refresh: () => Promise<void>;
  onInvite?: () => void;
}

/** Everybody's week in columns; a press on a column's head ranks by it. */
export function WeekTable({ stats, screen, refresh, onInvite }: WeekTableProps) {
  const [sort, setSort] = useState<ColumnKey>('screenWeek');
  // Marks from an earlier day simply stop matching when this moves on, so nobody has to clear them
  // at midnight.
  const today = useToday();
  /** Everybody can be asked once a day. */
  const [askedOn, setAskedOn] = useState<Record<string, DayDate | undefined>>({});
  const { width, fontScale } = useWindowDimensions();
  const widths = columnWidths(width, fontScale);

  // Marks the person as asked before the call, so the button reads 'Sent' at once. A failure takes
  // the mark back, says so and reads the board again, as the backend may know more than this
  // screen. Success needs no refresh: the mark holds for the rest of the day.
  const askForScreenTime = async ({ userId, name }: SquadUser) => {
    setAskedOn((days) => ({ ...days, [userId]: today }));
    try {
      await squadApi.askScreenTime(userId);
    } catch (failure) {
      setAskedOn((days) => ({ ...days, [userId]: undefined }));
      showToast({ text: failureText(failure, `Couldn't ask ${firstName(name)}.`) });
      await refresh();
    }
  };
  return (
    <Group
      header="Last 7 days"
      inset={NAME_INSET}
      note={
        screen === 'fix'
          ? "Friends don't see your screen time until it counts all your apps. Tap Fix."
          : undefined
      }
    >
      <HeaderRow widths={widths} sort={sort} onSort={setSort} onInvite={onInvite} />
      {rankEntries(stats.entries, columnOf(sort)).map((ranked) => (
        <WeekRow
          key={ranked.entry.user.userId}
          {...ranked}
          sort={sort}
          widths={widths}
          screen={screen}
          wasAsked={askedOn[ranked.entry.user.userId] === today}
          onAsk={askForScreenTime}
          onFriends={refresh}
        />
      ))}
      {/* It ranks all friends, not a squad. */}
      {!onInvite && <Row icon="trophy" label="This week's ranking" onPress={openSquad('/squad/board')} />}
    </Group>
  );
}

/**
 * The rank comes with RankedEntry and is undefined for somebody without a figure in the ranking
 * column; the place in front of the face then stays empty.
 */
interface WeekRowProps extends RankedEntry {
  sort: ColumnKey;
  widths: Record<ColumnKey, number>;
  screen: OwnScreenTime | undefined;
  wasAsked: boolean;
  onAsk: (user: SquadUser) => void;
  onFriends: () => void;
}

/**
 * The button has to come first, so that it lies beneath the rest. The person's part is hidden from
 * screen readers because the button already speaks it. The own row gets neither nudge; of the
 * others, a set friendship means not friends yet and brings the request button, and an unset one
 * brings the bell.
 */
function WeekRow({ entry, rank, onFriends, ...cells }: WeekRowProps) {
  const { user, friendship, ping } = entry;
  return (
    <View style={[styles.row, user.me && styles.own]}>
      <RowButton entry={entry} rank={rank} />
      <View aria-hidden style={styles.person}>
        <Text style={[styles.rank, rank === 1 && styles.first]}>{rank}</Text>
        <UserAvatar user={user} size={FACE} />
        <View style={styles.name}>
          {nameLines(user.name).map((line, index) => (
            <FitText
              key={`${index} ${line}`}
              minimumFontScale={0.8}
              style={[styles.nameLine, index > 0 && styles.lastName]}
            >
              {line}
            </FitText>
          ))}
        </View>
      </View>
      {!user.me && friendship && (
        <AddFriendButton user={user} friendship={friendship} onFriends={onFriends} />
      )}
      {!user.me && !friendship && <PingButton user={user} ping={ping} />}
      <Cells entry={entry} {...cells} />
    </View>
  );
}

/** What lies beneath a row: it speaks the row, and leads to a friend. */
function RowButton({ entry, rank }: RankedEntry) {
  const { user, friendship, ping } = entry;
  // Read before the early return below, since a hook has to run on every render.
  const canPing = usePingState(user.userId, ping) === 'ready';
  const label = rowLabel({ entry, rank });
  // There is no page to open for the user or for somebody who isn't a friend, so the row is spoken
  // as one image and can't be pressed.
  if (user.me || friendship) return <View role="img" aria-label={label} style={StyleSheet.absoluteFill} />;
  return (
    <Press
      dataSet={{ row: '' }}
      aria-label={label}
      onPress={openSquad('/squad/friend/[id]', { id: user.userId })}
      {...(canPing && {
        accessibilityActions: [{ name: 'ping', label: `Ping ${firstName(user.name)} to lock in` }],
        // Doesn't look at the action's name, as 'ping' is the single one offered.
        onAccessibilityAction: () => openPing(user),
      })}
      style={StyleSheet.absoluteFill}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    />
  );
}

type CellsProps = Omit<WeekRowProps, 'rank' | 'onFriends'>;

/**
 * Lock-ins and workouts are shown in any case; what varies is the screen time. For somebody who
 * can be asked, one button takes the place of both columns. In the own row a button may replace
 * today's figure alone, and the week's stays beside it.
 */
function Cells({ entry, sort, widths, screen, wasAsked, onAsk }: CellsProps) {
  const { user, screenAsk, screenMinutes7d } = entry;
  const cell = (key: ColumnKey) => <Cell key={key} entry={entry} column={key} sort={sort} widths={widths} />;
  const counts = [cell('lockIns'), cell('workouts')];
  if (!user.me && screenAsk) {
    // Either source is enough: the local mark covers the time until the next read of the board,
    // and the backend's 'sent' covers asks made before this table was opened. Said gets its text
    // from the local mark alone, so old asks aren't announced.
    const isSent = wasAsked || screenAsk === 'sent';
    const sent = `Sent. Asked ${user.name} to turn on screen time today`;
    return (
      <View style={styles.cells}>
        {counts}
        <CellButton
          label={isSent ? 'Sent' : 'Request'}
          aria-label={isSent ? sent : `Request: ask ${user.name} to turn on screen time`}
          disabled={isSent}
          feedback="success"
          width={widths.screenToday + widths.screenWeek}
          onPress={() => onAsk(user)}
        />
        <Said text={wasAsked && sent} />
      </View>
    );
  }
  const setUp = openSquad('/squad/screen-time');
  // Both null and undefined count as no figure, but 0 doesn't: a week of zero minutes is a figure
  // and keeps the button away.
  const isUncounted = screen === 'setUp' && (screenMinutes7d ?? null) === null;
  return (
    <View style={styles.cells}>
      {counts}
      {user.me && screen === 'fix' ? (
        <CellButton
          label="Fix"
          aria-label="Fix your screen time: only some apps are counted"
          width={widths.screenToday}
          onPress={setUp}
        />
      ) : user.me && isUncounted ? (
        <CellButton
          label="Set up"
          aria-label="Set up screen time"
          width={widths.screenToday}
          onPress={setUp}
        />
      ) : (
        cell('screenToday')
      )}
      {cell('screenWeek')}
    </View>
  );
}

interface CellProps extends Pick<CellsProps, 'entry' | 'sort' | 'widths'> {
  column: ColumnKey;
}

/**
 * A null value stands for a figure that isn't there and reads as a dash, in the pale style even in
 * the ranking column. The test is against null, so 0 goes through the column's own text.
 */
function Cell({ entry, column: key, sort, widths }: CellProps) {
  const { value, text } = columnOf(key);
  const shared = value(entry);
  const look: StyleProp<TextStyle> = shared === null ? styles.none : key === sort && styles.sorted;
  return (
    <View aria-hidden style={[styles.cell, inColumn(widths[key])]}>
      <FitText minimumFontScale={0.6} style={[styles.figure, look]}>
        {shared === null ? '—' : text(shared)}
      </FitText>
    </View>
  );
}

/**
 * The width is a sum for a button that spans two columns. The spoken label is required, because
 * the short visible one doesn't say whose screen time is meant.
 */
interface CellButtonProps {
  label: string;
  'aria-label': string;
  width: number;
  disabled?: boolean;
  feedback?: 'success';
  onPress: () => void;
}

/**
 * The text line is 20 high and hitSlop adds 12 above and below, which makes a target of about 44
 * at normal type size.
 */
const CellButton = ({ label, width, disabled, ...press }: CellButtonProps) => (
  <Press
    {...press}
    disabled={disabled}
    hitSlop={12}
    style={[styles.cellButton, inColumn(width)]}
    hoveredStyle={styles.dimmed}
    pressedStyle={styles.dimmed}
  >
    <Text style={[styles.figure, styles.action, disabled && styles.done]}>{label}</Text>
  </Press>
);

/**
 * Presses depend on pointerEvents here: the person and the plain figures let them fall through to
 * the row's button, while 'box-none' on the cells still lets the buttons inside them be pressed.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    minHeight: 56,
    paddingLeft: INSET,
    paddingRight: 14,
  },
  own: { backgroundColor: light.accentWash },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.bg },

  person: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    pointerEvents: 'none',
  },
  rank: {
    width: RANK,
    fontSize: 13,
    fontWeight: '700',
    textAlign: 'center',
    color: light.text2,
    fontVariant: ['tabular-nums'],
  },
  first: { color: light.accent },
  name: { flex: 1, minWidth: 0, marginLeft: 8 - GAP },
  nameLine: { fontSize: 14, lineHeight: 18, fontWeight: '600', color: light.text },
  lastName: { fontSize: 13, lineHeight: 16, fontWeight: '400', color: light.text2 },

  cells: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  // A press on a figure is one on its row.
  cell: { pointerEvents: 'none' },
  figure: {
    fontSize: 15,
    lineHeight: 20,
    textAlign: 'right',
    color: light.text,
    fontVariant: ['tabular-nums'],
  },
  sorted: { fontWeight: '700' },
  none: { color: light.text3 },
  cellButton: { justifyContent: 'center' },
  action: { fontWeight: '600', color: light.accent },
  done: { color: light.text3 },
  dimmed: { opacity: 0.6 },
});
