/*
 * Fills the Modes screen with the shared NotBuiltYet view.
 */
import { NotBuiltYet } from '@/ui';

export const ModesScreen = () => <NotBuiltYet title="Modes" icon="sliders" />;
