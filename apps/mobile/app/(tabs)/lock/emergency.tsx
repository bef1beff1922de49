/*
 * Route for EmergencySheet, whose module loads when lazyScreen calls the import.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/emergency/screens'), 'EmergencySheet');
