/*
 * Loads the installed apps from the native side, filters them by the search text and lets the user
 * tick them for a mode. Ticks stay in local state and reach the store only when the footer button
 * runs `save`. Until the list arrives a skeleton shows, and an empty list shows the hint about
 * Usage Access.
 */
import { counted, type LockMode, toggled } from '@brovik/shared';
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { AppBlocker, type InstalledApp } from '@/native/app-blocker';
import { Btn, Check, Empty, Field, HAIRLINE, haptic, light, Page, Row, Skeleton, useCloseTo } from '@/ui';

import { SavedModeSeg } from './mode-seg';
import { useChangeMode } from './use-mode';

/** The apps of a mode where the app lists the installed ones itself. */
export function InstalledApps({ mode }: { mode: LockMode }) {
  const [apps, setApps] = useState<InstalledApp[]>();
  // Taken from `mode` at the first render only, so a later change to the saved packages doesn't
  // replace ticks in progress.
  const [ticked, setTicked] = useState(mode.androidPackages);
  const [query, setQuery] = useState('');
  const [saving, setSaving] = useState(false);
  const change = useChangeMode(mode.id);
  const close = useCloseTo(`/lock/mode/${mode.id}`);
  useEffect(() => {
    // A failed read becomes an empty list, so the skeleton gives way to the empty state instead of
    // staying up.
    AppBlocker.getInstalledApps().then(setApps, () => setApps([]));
  }, []);

  const toggle = (name: string) => {
    haptic.tick();
    setTicked((names) => toggled(names, name));
  };
  const save = async () => {
    setSaving(true);
    // A falsy answer leaves the screen open with its ticks, so the same press can be tried again.
    const saved = await change(() => ({ androidPackages: ticked }));
    setSaving(false);
    if (saved) close();
  };

  // Matched against labels, not package names: " MA" becomes "ma" and finds both Mail and Maps.
  const wanted = query.trim().toLowerCase();
  const verb = mode.blockMode === 'allowlist' ? 'Allow' : 'Block';
  // The button counts every tick, including apps that the search hides or the phone no longer
  // lists.
  return (
    <Page
      title={mode.name}
      scroll={false}
      footerBackdrop
      footer={<Btn label={`${verb} ${counted(ticked.length, 'app')}`} loading={saving} onPress={save} />}
    >
      <SavedModeSeg mode={mode} />
      {!apps && <Skeleton height={240} />}
      {apps?.length === 0 && (
        <Empty
          icon="phone"
          title="No apps found"
          sub="Allow Usage Access for Brovik in Settings, then come back."
        />
      )}
      {apps && apps.length > 0 && (
        <>
          <Field
            icon="search"
            value={query}
            onChangeText={setQuery}
            placeholder="Search apps"
            aria-label="Search apps"
            autoCorrect={false}
          />
          <FlatList
            data={apps.filter(({ label }) => label.toLowerCase().includes(wanted))}
            keyExtractor={(app) => app.packageName}
            keyboardShouldPersistTaps="handled"
            style={styles.list}
            contentContainerStyle={styles.rows}
            ItemSeparatorComponent={Separator}
            renderItem={({ item: { label, packageName } }) => (
              <Row
                label={label}
                sub={packageName}
                trail={<Check on={ticked.includes(packageName)} />}
                selected={ticked.includes(packageName)}
                chevron={false}
                onPress={() => toggle(packageName)}
              />
            )}
          />
        </>
      )}
    </Page>
  );
}

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  list: { flex: 1, marginHorizontal: -16, paddingHorizontal: 16 },
  rows: {
    borderRadius: 16,
    borderCurve: 'continuous',
    overflow: 'hidden',
    marginBottom: 140,
    backgroundColor: light.surface,
  },
  separator: { height: HAIRLINE, marginLeft: 16, backgroundColor: light.hairline },
});
