import { setStringAsync } from 'expo-clipboard';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { openShortcutsApp } from '@/native/shortcuts-app';
import { Btn, Card, T } from '@/ui';

/** Logs one bottle of water, wherever it is opened. */
const WATER_SHORTCUT_URL = 'brovik://nutrition?logWater=1';

const STEPS = [
  'In Shortcuts, tap +, then Add Action. Search “URL”, choose URL and paste.',
  'Add Action again, search “Open URLs”, and put it under the URL.',
  'Name it Log Water, tap the share button, then Add to Home Screen.',
];

const copyText = (text: string) => setStringAsync(text).catch(() => false);

/** How a button on the phone's Home Screen logs water. The link for it is copied at once. */
export function WaterShortcutCard() {
  const [copied, setCopied] = useState(false);
  useEffect(() => void copyText(WATER_SHORTCUT_URL).then(setCopied), []);
  return (
    <Card style={styles.card}>
      <T v="cap" muted selectable>
        {copied ? `Copied ${WATER_SHORTCUT_URL}` : WATER_SHORTCUT_URL}
      </T>
      {STEPS.map((step, index) => (
        <T key={step} v="sub">{`${index + 1}. ${step}`}</T>
      ))}
      <Btn kind="secondary" label="Open Shortcuts" onPress={openShortcutsApp} />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
