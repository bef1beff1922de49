/*
 * Shows how many apps, categories and sites a mode has in the system's picker, and opens that
 * picker to change them. The number is read when the screen opens and replaced by what `pickApps`
 * answers. Only that number is held here, while the block or allow choice comes from the mode
 * itself and decides the wording.
 */
import type { LockMode } from '@brovik/shared';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, Btn, Group, light, Page, Row, T, useCloseTo } from '@/ui';

import { pickApps, selectionCount } from './mode-apps';
import { SavedModeSeg } from './mode-seg';

/** The apps of a mode where the system's picker keeps them and tells only how many there are. */
export function PickedApps({ mode }: { mode: LockMode }) {
  // Undefined until the first answer, which is not the same as 0: the row then reads "Apps and
  // sites" instead of "Nothing picked", and the warning stays away. The footer treats both alike
  // and offers to choose; "Done" needs at least one pick.
  const [count, setCount] = useState<number>();
  const close = useCloseTo(`/lock/mode/${mode.id}`);
  const { id } = mode;
  useEffect(() => {
    void selectionCount(id).then(setCount);
  }, [id]);

  const pick = async () => setCount(await pickApps(id));
  // An empty list means opposite things: a mode that allows only its picks leaves nothing open,
  // one that blocks its picks blocks no apps.
  const allows = mode.blockMode === 'allowlist';
  return (
    <Page
      title={mode.name}
      footer={
        count ? (
          <Btn label="Done" onPress={close} />
        ) : (
          <Btn label={allows ? 'Choose apps to allow' : 'Choose apps to block'} onPress={pick} />
        )
      }
    >
      <SavedModeSeg mode={mode} />
      <Group>
        <Row
          icon="phone"
          label={count === undefined ? 'Apps and sites' : count === 0 ? 'Nothing picked' : `${count} picked`}
          sub={`Apps, categories and sites ${allows ? 'allowed' : 'blocked'} while locked`}
          value={count ? 'Edit' : 'Choose'}
          onPress={pick}
        />
      </Group>
      {count === 0 && (
        <View style={styles.warning}>
          <BrovikIcon name="warn" size={20} color={light.warnInk} />
          <T v="sub" style={styles.warningText}>
            {allows
              ? 'Nothing allowed yet. Pick the apps to keep open, or nothing will be reachable while locked.'
              : 'Nothing picked yet, so this mode blocks no apps.'}
          </T>
        </View>
      )}
      <T v="cap" muted style={styles.note}>
        Chosen in Screen Time. The picker's Websites tab also blocks sites in Safari, like instagram.com.
        Apple keeps the list private, so Brovik only sees how many.
      </T>
    </Page>
  );
}

const styles = StyleSheet.create({
  warning: {
    flexDirection: 'row',
    gap: 10,
    padding: 14,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: light.warnBg,
  },
  warningText: { flex: 1, color: light.warnInk },
  note: { paddingHorizontal: 16 },
});
