import { useState } from 'react';

import { usePrivacyNow } from '@/store/settings';

import type { FriendsSeeItProps } from './meal-summary';

/** Whether friends see the photo: as the user says here, else as they share their meals. */
export function useFriendsSeeIt(isMealShown: boolean): FriendsSeeItProps {
  const privacy = usePrivacyNow();
  const [chosen, setChosen] = useState<boolean>();
  // Who was shown that friends don't see this meal doesn't share its photo because the settings are known later.
  if (isMealShown && privacy === null && chosen === undefined) setChosen(false);
  return { value: chosen ?? (!!privacy && privacy.meals !== 'me'), onChange: setChosen };
}
