/*
 * Route for AlarmEmergencySheet, outside the tabs, with its module imported on demand.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/alarms/screens'), 'AlarmEmergencySheet');
