import { Tabs } from 'expo-router/js-tabs';

import { BrovikIcon, haptic, useTheme } from '@/ui';
import { TAB_LIST } from './tab-list';

export function TabLayout() {
  const theme = useTheme();
  return (
    <Tabs
      initialRouteName="lock"
      detachInactiveScreens={false}
      screenListeners={{ tabPress: haptic.light }}
      screenOptions={{
        headerShown: false,
        animation: 'fade',
        tabBarActiveTintColor: theme.accent,
        tabBarInactiveTintColor: theme.text2,
        tabBarStyle: { backgroundColor: theme.surface, borderTopColor: theme.hairline },
        tabBarLabelStyle: { fontSize: 10, fontWeight: '500' },
      }}
    >
      {TAB_LIST.map(({ name, title, icon }) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{ title, tabBarIcon: (props) => <BrovikIcon name={icon} {...props} /> }}
        />
      ))}
    </Tabs>
  );
}
