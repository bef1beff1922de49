/*
 * Lays out a dark full-screen page with a camera badge, a title and a text in the middle, for the
 * times when no camera picture can show. The caller supplies the words and the footer's button, so
 * the page itself knows nothing of permissions.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CloseOnDark } from '@/photos/viewer-close';
import { BrovikIcon, FullView, light, T, Title, useCloseTo } from '@/ui';

import { DARK } from './dark';

interface GatePageProps {
  title: string;
  text: string;
  foot?: string;
  /**
   * Shows the close button. The page that comes before the system's own request leaves it out and
   * offers just its footer button.
   */
  closes?: boolean;
  footer?: ReactNode;
}

/** What stands between the user and the camera. */
export function GatePage({ title, text, foot, closes, footer }: GatePageProps) {
  // The insets are added to the padding: a top inset of 47 starts the content at 51.
  const { top, bottom } = useSafeAreaInsets();
  // Called even when closes is not set, because a hook may not depend on a condition.
  const close = useCloseTo('/gym/scan');
  return (
    <FullView name="Body scan" style={[styles.page, { paddingTop: top + 4, paddingBottom: bottom + 16 }]}>
      {closes && <CloseOnDark onPress={close} />}
      <View style={styles.message}>
        <View style={styles.badge}>
          <BrovikIcon name="camera" size={28} color={light.onAccent} />
        </View>
        <Title v="h2" center style={styles.title}>
          {title}
        </Title>
        <T v="sub" center style={styles.text}>
          {text}
        </T>
        {foot && (
          <T v="cap" center style={styles.foot}>
            {foot}
          </T>
        )}
      </View>
      {footer}
    </FullView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 16, backgroundColor: DARK },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, paddingHorizontal: 12 },
  badge: {
    width: 64,
    height: 64,
    borderRadius: 32,
    marginBottom: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  title: { color: light.onAccent },
  text: { color: 'rgba(255,255,255,0.75)' },
  foot: { color: 'rgba(255,255,255,0.6)' },
});
