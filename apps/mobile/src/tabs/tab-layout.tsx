import { Redirect } from 'expo-router';
import { getFocusedRouteNameFromRoute, type NavigationState } from 'expo-router/react-navigation';
import { Tabs } from 'expo-router/tabs';
import { lazy, memo, Suspense, useEffect } from 'react';
import { View } from 'react-native';

import { LiveActivity } from '@/native/live-cards';
import { notificationsAvailable } from '@/native/notifications';
import { onForeground } from '@/native/on-foreground';
import { Workout } from '@/native/workout';
import { useNameDue } from '@/profile/home/name-due';
import { NameGate } from '@/profile/home/name-gate';
import { useStore } from '@/store';
import { useFeatures, visibleTabs } from '@/store/settings';
import { useBell } from '@/store/squad';
import { whenOutdated } from '@/store/when-outdated';
import { APP_SHEETS, BrovikIcon, haptic, light } from '@/ui';

import { FocusTabButton } from './focus-tab-button';
import { TAB_LIST } from './tab-list';

const PhoneGlances = lazy(() => import('./phone-glances'));
const hasGlances = () => LiveActivity.available() || Workout.available() || notificationsAvailable();

/** The home of a signed-in user. */
export function TabLayout() {
  const nameDue = useNameDue();
  const signedOut = useStore(
    ({ ready, userId, online, sessionExpired }) => ready && !userId && (online || sessionExpired),
  );
  const { features } = useFeatures();
  useBellRefresh();

  // A reload or a link may lead here without an account; the launch redirect knows where to go instead.
  if (signedOut) return <Redirect href="/" />;
  return (
    <>
      <View style={{ flex: 1, display: nameDue ? 'none' : 'flex' }}>
        <TabBar {...visibleTabs(features)} />
      </View>
      {nameDue && <NameGate />}
      {hasGlances() && (
        <Suspense>
          <PhoneGlances />
        </Suspense>
      )}
    </>
  );
}

/** Screens of the tabs that take the whole window: a browser's stack would leave the bar over them. */
const WITHOUT_BAR = ['photos', 'camera', 'photo', 'scan'];

/** Whether such a screen is on show in a tab, be it under a sheet. */
function fillsWindow(tab: { key: string; name: string }, tabs: NavigationState): boolean {
  const stack = tabs.routes.find(({ key }) => key === tab.key)?.state?.routes ?? [];
  const screen = stack.findLast(({ name }) => !(APP_SHEETS as readonly string[]).includes(name))?.name;
  return WITHOUT_BAR.includes(screen ?? getFocusedRouteNameFromRoute(tab) ?? '');
}

/** Drawn again only for what it shows: it takes the screens of all tabs along. */
const TabBar = memo((shown: ReturnType<typeof visibleTabs>) => {
  useReadyTabs();
  useScreenTimeAsks();
  useUntold();
  const unread = useBell((bell) => bell.unread);
  return (
    <Tabs
      initialRouteName="lock"
      // By default a press on the first tab goes back in the browser's history: after its Back, out of the app.
      backBehavior="fullHistory"
      detachInactiveScreens={false}
      screenListeners={{ tabPress: haptic.light }}
      screenOptions={({ route, navigation }) => ({
        headerShown: false,
        animation: 'fade',
        tabBarActiveTintColor: light.accent,
        tabBarInactiveTintColor: light.text2,
        tabBarStyle: fillsWindow(route, navigation.getState())
          ? { display: 'none' }
          : { backgroundColor: light.surface, borderTopColor: light.hairline },
        tabBarLabelPosition: 'below-icon',
        tabBarIconStyle: { height: 26 },
        tabBarLabelStyle: { fontSize: 10, lineHeight: 13, fontWeight: '500' },
        tabBarBadgeStyle: {
          backgroundColor: light.danger,
          color: light.text,
          fontSize: 11,
          fontWeight: '600',
        },
      })}
    >
      {TAB_LIST.map(({ name, title, icon }) => (
        <Tabs.Screen
          key={name}
          name={name}
          // Not a function: the router would miss what hides a tab.
          options={{
            title,
            tabBarIcon: (props) => <BrovikIcon name={icon} {...props} />,
            ...(!shown[name] && { href: null }),
            ...(name === 'lock' && { tabBarButton: FocusTabButton }),
            ...(name === 'squad' &&
              unread > 0 && {
                tabBarBadge: unread > 9 ? '9+' : unread,
                tabBarAccessibilityLabel: `${title}, ${unread} new`,
              }),
          }}
        />
      ))}
    </Tabs>
  );
});

/** After the tab on show has come to rest, the others get ready: people go through them out of habit. */
const READY_AFTER = 600;

const OTHERS = [
  async () => (await import('@/friends/feed/screens')).warmFriends(),
  () => import('@/food/day/screens'),
  () => import('@/gym/today/screens'),
  () => import('@/profile/home/screens'),
];

function useReadyTabs() {
  useEffect(() => {
    let left = OTHERS;
    let idle = 0;
    const next = () => {
      const [first, ...others] = left;
      left = others;
      // Who opens the tab hears of a failure.
      if (first)
        void first()
          .catch(() => {})
          .finally(wait);
    };
    const wait = () => {
      idle = requestIdleCallback(next);
    };
    const timer = setTimeout(wait, READY_AFTER);
    return () => {
      left = [];
      clearTimeout(timer);
      cancelIdleCallback(idle);
    };
  }, []);
}

/** Friends' asks wait until the tab on show has been seen. */
const ASKS_AFTER = 1500;

function useScreenTimeAsks() {
  useEffect(() => {
    const check = async () => {
      const { checkScreenTimeAsks } = await import('@/friends/people/screen-time-asks');
      await checkScreenTimeAsks();
    };
    const timer = setTimeout(check, ASKS_AFTER);
    const stop = onForeground(check);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, []);
}

/** What was changed without a connection, and not told before the app was closed, is told whatever is opened next. */
function useUntold() {
  useEffect(() => {
    const timer = setTimeout(async () => {
      const { sendUntold } = await import('./send-untold');
      await sendUntold();
    }, ASKS_AFTER);
    return () => clearTimeout(timer);
  }, []);
}

function useBellRefresh() {
  const userId = useStore((state) => state.userId);
  useEffect(() => {
    if (!userId) return;
    const refresh = () => void useBell.getState().refresh();
    refresh();
    return whenOutdated(refresh);
  }, [userId]);
}
