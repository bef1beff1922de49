/*
 * Shows the shared not-built-yet notice under the title "Place".
 */
import { NotBuiltYet } from '@/ui';

export const PlaceScreen = () => <NotBuiltYet title="Place" icon="map" />;
