import type { GymWorkout } from '@brovik/shared';
import { useEffect, useRef, useState } from 'react';

import { gymApi, isPrivate, useGymData } from '@/gym/data';
import { createFor, sameSession } from '@/store';
import { Field, haptic, showFailure } from '@/ui';

import { namePlaceholder } from './workout-facts';

const LONGEST = 60;

/** What was typed and couldn't be saved yet, by the workout's id. */
const useUnsaved = createFor<Record<string, string | undefined>>('account', () => ({}));

/** The workout's name on its post. It saves itself on Enter, and when the user has left the field or the screen. */
export function NameField({ workout }: { workout: GymWorkout }) {
  const { id, caption = '' } = workout;
  const [text, setText] = useState(() => useUnsaved.getState()[id] ?? caption);
  const saved = useRef(caption.trim());
  /** The alert about a failure takes the focus: the user hasn't left the field then. */
  const isTold = useRef(false);

  const save = async (silent: boolean) => {
    const name = text.trim();
    const before = saved.current;
    if (name === before) return;
    saved.current = name;
    useUnsaved.setState({ [id]: text });
    const still = sameSession();
    try {
      const answer = await gymApi.update(id, { caption: name });
      useUnsaved.setState({ [id]: undefined });
      useGymData.getState().upsertLocal(answer);
      if (!silent) haptic.light();
    } catch (error) {
      saved.current = before;
      if (silent || !still()) return;
      isTold.current = true;
      haptic.warning();
      showFailure("Couldn't save the name", error);
    }
  };
  const latest = useRef(save);
  latest.current = save;
  useEffect(() => () => void latest.current(true), []);

  return (
    <Field
      value={text}
      onChangeText={setText}
      onFocus={() => {
        isTold.current = false;
      }}
      onBlur={() => {
        if (!isTold.current) void save(false);
        isTold.current = false;
      }}
      onSubmitEditing={() => void save(false)}
      maxLength={LONGEST}
      returnKeyType="done"
      placeholder={namePlaceholder(workout)}
      aria-label="Name this workout"
      accessibilityHint={isPrivate(workout) ? undefined : 'Shown on its post to friends'}
    />
  );
}
