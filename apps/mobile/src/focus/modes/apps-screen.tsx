/*
 * Picks the app screen for the mode in the route: the system picker's, the list of installed apps,
 * or, without a blocker, an explanation with a way to choose sites instead.
 */
import { router, useLocalSearchParams } from 'expo-router';

import { AppBlocker } from '@/native/app-blocker';
import { Btn, Empty, Page } from '@/ui';

import { InstalledApps } from './installed-apps';
import { usesSystemPicker } from './mode-apps';
import { SavedModeSeg } from './mode-seg';
import { NoMode } from './no-mode';
import { PickedApps } from './picked-apps';
import { useMode } from './use-mode';

/** The phone apps of a mode, in the way that the phone's app blocker offers. */
export function AppsScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const mode = useMode(id);
  // The empty value is passed on as it came, so NoMode can tell one kind from another.
  if (!mode) return <NoMode title="Apps" mode={mode} />;
  // Asked before isSupported: a phone with a system picker would otherwise fall through to the
  // list of installed apps.
  if (usesSystemPicker()) return <PickedApps mode={mode} />;
  if (AppBlocker.isSupported()) return <InstalledApps mode={mode} />;
  return (
    <Page title={mode.name}>
      <SavedModeSeg mode={mode} />
      <Empty
        icon="phone"
        title="Needs the installed app"
        sub={`Apps are picked on your phone. Open Brovik on your iPhone to choose what this mode ${mode.blockMode === 'allowlist' ? 'leaves open' : 'blocks'}.`}
        action={
          <Btn
            kind="secondary"
            icon="globe"
            label="Choose sites"
            onPress={() => router.push({ pathname: '/lock/sites/[id]', params: { id: mode.id } })}
          />
        }
      />
    </Page>
  );
}
