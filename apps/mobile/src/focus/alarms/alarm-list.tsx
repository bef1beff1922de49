/*
 * Shows the user's alarms, or a page that stands in for them: one with a retry when loading ended
 * without settings, one that invites to add an alarm when there are none. Otherwise routines turns
 * the alarms into rows for one card, with an empty list where the lock routines would go. Both
 * routines and the rows get modeName to put a name to a mode's id.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { readAgain, useStore } from '@/store';
import { BrovikIcon, Btn, LoadError, light, Page, Skeleton, T } from '@/ui';
import { VeravMark } from '@/ui/brand/verav-mark';

import { alarmHref } from './hrefs';
import { PhoneAlone } from './phone-alone';
import { routines } from './routine-items';
import { RoutineRow } from './routine-row';
import { TimeCard } from './time-list';
import { useAlarms } from './use-alarms';

export function AlarmList() {
  const { settings, alarms, loaded } = useAlarms();
  const modes = useStore((state) => state.lockSettings?.modes);
  // Undefined while there are no lock settings, and for an id that isn't among the modes, so
  // whoever calls it must cope with a mode that has no name.
  const modeName = (modeId: string) => modes?.find(({ id }) => id === modeId)?.name;
  const add = () => router.push(alarmHref('new'));

  // Must come before the check for an empty list: an account whose settings couldn't be read would
  // otherwise be told that it has no alarms.
  if (loaded && !settings) return <AlarmsUnread />;
  if (loaded && alarms.length === 0) return <NoAlarms onAdd={add} />;
  // Also reached before loading is done, so the skeleton can stand above alarms that are already
  // known.
  return (
    <Page title="Alarms" footer={<Btn label="New alarm" icon="plus" onPress={add} />}>
      {!loaded && <Skeleton height={168} />}
      {alarms.length > 0 && (
        <TimeCard>
          {routines(alarms, [], modeName).map((item) => (
            <RoutineRow key={item.key} item={item} modeName={modeName} />
          ))}
        </TimeCard>
      )}
      {alarms.length > 0 && <PhoneAlone />}
    </Page>
  );
}

export const AlarmsUnread = () => (
  <Page title="Alarms">
    <LoadError what="your alarms" onRetry={() => readAgain('refreshAlarm')} />
  </Page>
);

const NoAlarms = ({ onAdd }: { onAdd: () => void }) => (
  <Page title="Alarms" contentStyle={styles.empty}>
    <View style={styles.block}>
      <VeravMark size={72} />
      <View style={styles.badge}>
        <BrovikIcon name="alarm" size={22} color={light.onAccent} />
      </View>
    </View>
    <View style={styles.words}>
      <T v="h1" center>
        Wake up to your Block
      </T>
      <T muted center>
        It rings until you get up and tap it.
      </T>
    </View>
    <Btn label="Add an alarm" icon="plus" onPress={onAdd} />
  </Page>
);

/**
 * The badge hangs 10 over the tile's top right corner. Its shadow has no blur and a spread of 3px
 * in the page's colour, which draws a gap between the two.
 */
const styles = StyleSheet.create({
  empty: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 28,
    paddingTop: 16,
    paddingBottom: 80,
  },
  block: {
    width: 128,
    height: 128,
    borderRadius: 40,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.verav,
    boxShadow: light.shadowVerav,
  },
  badge: {
    position: 'absolute',
    top: -10,
    right: -10,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accent,
    boxShadow: `0 0 0 3px ${light.bg}`,
  },
  words: { gap: 6 },
});
