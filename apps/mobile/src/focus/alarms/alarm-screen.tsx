import { useLocalSearchParams } from 'expo-router';

import { AlarmEditor } from './alarm-editor';
import { AlarmList } from './alarm-list';

/** The list of alarms, or with an id the editor of one. */
export function AlarmScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return id ? <AlarmEditor key={id} id={id} /> : <AlarmList />;
}
