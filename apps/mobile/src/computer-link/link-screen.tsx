/*
 * Shows the shared not-built-yet page under the title "Link your computer".
 */
import { NotBuiltYet } from '@/ui';

export const LinkScreen = () => <NotBuiltYet title="Link your computer" icon="link" />;
