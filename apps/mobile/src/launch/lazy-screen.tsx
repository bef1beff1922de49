import { useNavigation } from 'expo-router';
import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { SILENT_MS } from '@/api/calls';
import { untilAnswered } from '@/api/until-answered';
import { LinkBtn, LoadError, Page, Skeleton } from '@/ui';
import { keyframes, MovingView } from '@/ui/moving';

import { restart } from './restart';

/** A backend that hangs holds back the screens' code, too. */
const silence = () =>
  new Promise<never>((_, fail) => setTimeout(() => fail(new Error('no answer')), SILENT_MS));

/**
 * A route's screen. It comes with all screens of its feature when the first of them is opened, so that the
 * app's first load carries only what its first screen needs.
 */
export function lazyScreen<Name extends string>(
  feature: () => Promise<Record<Name, ComponentType>>,
  name: Name,
) {
  let known: ComponentType | undefined;
  const load = () =>
    untilAnswered(name, async () => {
      known = (await Promise.race([feature(), silence()]))[name];
      return known;
    });
  // React's own `lazy` holds a screen back for 300 ms once something else has stood in its place, loaded or not.
  return () => {
    const [Screen, setScreen] = useState(() => known);
    const [failed, setFailed] = useState(false);
    const show = () =>
      void load().then(
        (loaded) => setScreen(() => loaded),
        (error) => {
          console.warn(`[launch] ${name} failed to load:`, error);
          setFailed(true);
        },
      );
    useEffect(() => {
      if (!Screen) show();
    }, [Screen]);
    if (Screen) return <Screen />;
    return failed ? <NotLoaded onRetry={show} /> : <Outline />;
  };
}

/** Stands for a screen whose code is on its way, where that takes long enough to be seen. */
const Outline = () => (
  <View style={styles.page}>
    <MovingView style={styles.rows}>
      <Skeleton height={28} width="45%" />
      <Skeleton height={120} />
      <Skeleton height={120} />
    </MovingView>
  </View>
);

/** Without the stack's header: it would stay over a screen that has none, such as a camera. */
function NotLoaded({ onRetry }: { onRetry: () => void }) {
  const navigation = useNavigation();
  return (
    <Page headerShown={false}>
      <LoadError what="this screen" onRetry={onRetry} onPress={restart} />
      {!!navigation.getState()?.index && <LinkBtn label="Back" onPress={navigation.goBack} />}
    </Page>
  );
}

const late: ViewStyle = {
  ...keyframes({ from: { opacity: 0 }, to: { opacity: 1 } }),
  animationDelay: '200ms',
  animationDuration: '200ms',
  animationFillMode: 'both',
};

const styles = StyleSheet.create({
  page: { flex: 1, padding: 16, paddingTop: 64 },
  rows: { gap: 16, ...late },
});
