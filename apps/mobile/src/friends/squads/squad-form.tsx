import type { SquadUser } from '@brovik/shared';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ReadWeek } from '@/api/squad';
import type { SquadData } from '@/store/squad';
import { Check, haptic, LoadError, light, Row, SheetTop, type SheetTopProps, showActionSheet, T } from '@/ui';

import { UserAvatar } from '../squad-look';

/** A sheet in which a squad is put together. */
export const SquadForm = ({ children, ...top }: SheetTopProps & { children: ReactNode }) => (
  <View style={styles.sheet}>
    <SheetTop {...top} />
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
      {children}
    </ScrollView>
  </View>
);

interface PersonRowProps {
  user: SquadUser;
  sub?: string;
  trail?: ReactNode;
  /** Whether the person is ticked, where that can be chosen. */
  picked?: boolean;
  onToggle?: () => void;
}

export const PersonRow = ({ user, sub, trail, picked, onToggle }: PersonRowProps) => (
  <Row
    lead={<UserAvatar user={user} size={30} />}
    label={user.name}
    sub={sub}
    trail={picked === undefined ? trail : <Check on={picked} />}
    chevron={false}
    checked={picked}
    feedback="tick"
    onPress={onToggle}
  />
);

export const Muted = ({ text }: { text: string }) => (
  <T v="sub" muted style={styles.muted}>
    {text}
  </T>
);

/** Stands in place of the friends to tick while there are none. */
export const WithoutFriends = ({ stats, none }: { stats: SquadData<ReadWeek>; none: string }) =>
  !stats.data && stats.error !== null ? (
    <LoadError what="your friends" onRetry={stats.refresh} />
  ) : (
    <Muted text={stats.data ? none : 'Loading your friends…'} />
  );

/** What was put together stays in the sheet. */
export function showFailureSheet(title: string, message: string) {
  haptic.warning();
  showActionSheet({ title, message, options: [], cancelLabel: 'OK' });
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: light.bg },
  body: { gap: 18, paddingHorizontal: 16, paddingTop: 6, paddingBottom: 32 },
  muted: { paddingHorizontal: 16 },
});
