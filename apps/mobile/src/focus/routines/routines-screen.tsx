/*
 * Puts the routines, the places and today's locks on one page, with a button that asks what to
 * add. The routines are built from two sources, the alarms and the lock schedules, less the
 * schedules whose deletion is under way. Adding leads on to the screen of a routine, an alarm or a
 * place.
 */
import { counted } from '@brovik/shared';
import { router } from 'expo-router';

import { useWithoutDeleted } from '@/focus/alarms/deleted';
import { alarmHref, routineHref } from '@/focus/alarms/hrefs';
import { type ModeName, routines } from '@/focus/alarms/routine-items';
import { RoutineRow } from '@/focus/alarms/routine-row';
import { TimeCard } from '@/focus/alarms/time-list';
import { useAlarms } from '@/focus/alarms/use-alarms';
import { LockLoading } from '@/focus/modes/lock-loading';
import { lockingMode } from '@/focus/modes/mode';
import { GYM_ID, MAX_CUSTOM_PLACES } from '@/focus/places/place';
import { customPlacesSupported } from '@/focus/places/place-list';
import { usePlaces } from '@/focus/places/places-store';
import { useStore } from '@/store';
import { Btn, Page, Skeleton, showActionSheet, showAlert, T } from '@/ui';

import { PlaceRows } from './place-rows';
import { TodaysLocks } from './todays-locks';

export const RoutinesScreen = () => (
  <Page
    title="Routines"
    gap={20}
    footerBackdrop
    footer={<Btn label="Add a routine" icon="plus" onPress={askWhatToAdd} />}
  >
    <Routines />
    <PlaceRows />
    <TodaysLocks />
  </Page>
);

function Routines() {
  const settings = useStore((state) => state.lockSettings);
  const { alarms, loaded } = useAlarms();
  // A hook, so it is called before the early return and has to take settings that are still
  // missing.
  const kept = useWithoutDeleted(settings?.schedules);
  if (!settings) return <LockLoading height={168} />;
  const { modes } = settings;
  const modeName: ModeName = (modeId) => modes.find(({ id }) => id === modeId)?.name;
  // The rows name the mode that `lockingMode` finds for the stored id, and keep the stored id if
  // it finds none. Only these copies change, not the store.
  const schedules = kept.map((schedule) => ({
    ...schedule,
    modeId: lockingMode(modes, schedule.modeId)?.id ?? schedule.modeId,
  }));
  const items = routines(alarms, schedules, modeName);
  // With no items, the text waits until the alarms are loaded; otherwise someone who has alarms
  // alone would briefly read that there are no routines.
  if (items.length === 0) return loaded ? <T muted>No routines yet</T> : <Skeleton height={168} />;
  return (
    <TimeCard>
      {items.map((item) => (
        <RoutineRow key={item.key} item={item} modeName={modeName} />
      ))}
    </TimeCard>
  );
}

function askWhatToAdd() {
  showActionSheet({
    title: 'Add a routine',
    options: [
      { label: 'Focus routine', onPress: () => router.push(routineHref('new')) },
      { label: 'Wake-up alarm', onPress: () => router.push(alarmHref('new')) },
      ...(customPlacesSupported() ? [{ label: 'By location', onPress: addPlace }] : []),
    ],
  });
}

function addPlace() {
  // The gym has an id of its own and doesn't count towards the limit.
  const custom = usePlaces.getState().places.filter(({ id }) => id !== GYM_ID);
  if (custom.length >= MAX_CUSTOM_PLACES) {
    showAlert(`You have ${counted(MAX_CUSTOM_PLACES, 'place')}`, 'Delete one to add another.');
  } else router.push('/lock/place/new');
}
