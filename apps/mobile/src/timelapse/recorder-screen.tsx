/*
 * Shows the shared NotBuiltYet view, titled Timelapse, with a film icon.
 */
import { NotBuiltYet } from '@/ui';

export const RecorderScreen = () => <NotBuiltYet title="Timelapse" icon="film" />;
