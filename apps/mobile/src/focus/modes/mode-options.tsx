import type { LockMode, LockModeOptions } from '@brovik/shared';

import { useModeOptions } from '@/store/lock-hooks';
import { Group, Reveal, Row, Skeleton, showActionSheet, tellIfNotSaved } from '@/ui';

import { useModeHidesApps } from './hide-blocked-apps';

const BREAKS = [0, 1, 2, 3];

/** How strict the mode is, and what the phone and friends see of its locks. */
export function ModeOptions({ mode }: { mode: LockMode }) {
  const { get, set, loaded } = useModeOptions();
  const hiding = useModeHidesApps(mode.id);
  const { strict, breaksPerDay, liveActivity, postToSquad } = get(mode.id);
  const change = (options: Partial<LockModeOptions>) => tellIfNotSaved(set(mode.id, options));

  const askForBreaks = () =>
    showActionSheet({
      title: 'Breaks a day',
      message: 'Each break is 5 minutes, then the lock comes back by itself.',
      options: BREAKS.map((count) => ({
        label: count === 0 ? 'No breaks' : `${count} a day`,
        onPress: () => change({ breaksPerDay: count }),
      })),
    });

  return (
    <Reveal ready={loaded} skeleton={<Skeleton height={270} />} style={{ gap: 20 }}>
      <Group header="Unlocks">
        {!strict && (
          <Row
            icon="coffee"
            label="Breaks"
            sub="5 min, re-locks by itself"
            value={breaksPerDay === 0 ? 'None' : `${breaksPerDay} / day`}
            onPress={askForBreaks}
          />
        )}
        <Row
          icon="shield"
          label="Strict"
          sub="No breaks, no emergency unlock"
          toggle={{ value: strict, onChange: (on) => change({ strict: on }) }}
        />
      </Group>
      <Group header="While locked">
        {hiding.supported && mode.blockMode !== 'allowlist' && (
          <Row
            icon="eye"
            label="Hide blocked apps"
            sub="Off your Home Screen while locked"
            toggle={{ value: hiding.on, onChange: hiding.set }}
          />
        )}
        <Row
          icon="lock"
          label="Live Activity"
          sub="Timer on the Lock Screen"
          toggle={{ value: liveActivity, onChange: (on) => change({ liveActivity: on }) }}
        />
        <Row
          icon="users"
          label="Post to friends"
          sub="Every lock-in, and how it ended"
          toggle={{ value: postToSquad, onChange: (on) => change({ postToSquad: on }) }}
        />
      </Group>
    </Reveal>
  );
}
