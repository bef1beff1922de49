/*
 * Fills the alarm screen with the shared placeholder under an alarm title and icon.
 */
import { NotBuiltYet } from '@/ui';

export const AlarmScreen = () => <NotBuiltYet title="Alarm" icon="alarmZ" />;
