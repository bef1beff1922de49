/*
 * Shows the shared not-built-yet page under the title "Pair your Block".
 */
import { NotBuiltYet } from '@/ui';

export const PairScreen = () => <NotBuiltYet title="Pair your Block" icon="nfc" />;
