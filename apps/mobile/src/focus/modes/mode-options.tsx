/*
 * Shows a mode's switches and saves each as it is flipped. Strict, Live Activity and posting to
 * friends go through the mode options, while hiding apps is a native setting handled by
 * `useModeHidesApps`.
 */
import type { LockMode, LockModeOptions } from '@brovik/shared';

import { useModeOptions } from '@/store/lock-hooks';
import { useKeptToMe } from '@/store/settings';
import { Group, Reveal, Row, Skeleton, tellIfNotSaved } from '@/ui';

import { useModeHidesApps } from './hide-blocked-apps';

/** How strict the mode is, and what the phone and friends see of its locks. */
export function ModeOptions({ mode }: { mode: LockMode }) {
  const { get, set, loaded } = useModeOptions();
  const hiding = useModeHidesApps(mode.id);
  // When set, this text replaces the usual line under "Post to friends"; the switch still shows
  // the mode's own value.
  const keptToMe = useKeptToMe('lockIns');
  const { strict, liveActivity, postToSquad } = get(mode.id);
  // Takes only the flipped option, such as `{ strict: true }`, so a change names no other option.
  const change = (options: Partial<LockModeOptions>) => tellIfNotSaved(set(mode.id, options));

  // Hiding is left out for an allowlist mode, even on a phone that supports it.
  return (
    <Reveal ready={loaded} skeleton={<Skeleton height={270} />} style={{ gap: 20 }}>
      <Group header="Unlocks">
        <Row
          icon="shield"
          label="Strict"
          sub="No emergency unlock"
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
          sub={keptToMe ?? 'Every lock-in, and how it ended'}
          toggle={{ value: postToSquad, onChange: (on) => change({ postToSquad: on }) }}
        />
      </Group>
    </Reveal>
  );
}
