/*
 * Shows the shared NotBuiltYet view, titled Post timelapse, with a film icon.
 */
import { NotBuiltYet } from '@/ui';

export const PostSheet = () => <NotBuiltYet title="Post timelapse" icon="film" />;
