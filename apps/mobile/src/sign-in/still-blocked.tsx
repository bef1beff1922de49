/*
 * Tells a signed-out person that this phone's apps are still blocked, and until when if the block
 * has an end.
 */
import { lockEndLabel } from '@brovik/shared';

import { usePhoneBlock, useStore } from '@/store';
import { T } from '@/ui';

/** Why this phone's apps don't open: their lock outlasts a sign-out. */
export function StillBlocked() {
  const block = usePhoneBlock((state) => state.block);
  const signedOut = useStore((state) => state.userId === null);
  // Someone signed in sees nothing here, even with a block in force.
  if (!block || !signedOut) return null;
  return (
    <T v="sub" center role="status">
      {block.endsAt
        ? `Your apps stay blocked until ${lockEndLabel(block.endsAt)}, or until you sign in.`
        : 'Your apps stay blocked until you sign in.'}
    </T>
  );
}
