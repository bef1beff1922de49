/*
 * Fills the Mode screen with the shared NotBuiltYet view.
 */
import { NotBuiltYet } from '@/ui';

export const ModeScreen = () => <NotBuiltYet title="Mode" icon="sliders" />;
