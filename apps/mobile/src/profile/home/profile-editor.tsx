/*
 * Opens the shared handle screen with the name included, and has it treat a name as short only
 * while a full one is still needed.
 */
import { HandleScreen } from '@/friends/people/handle-screen';

import { hasFullName, useNeedsFullName } from './name-due';

/** The user's name and handle. */
export function ProfileEditor() {
  const needsFullName = useNeedsFullName();
  return <HandleScreen withName isNameShort={(name) => needsFullName && !hasFullName(name)} />;
}
