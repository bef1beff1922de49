import { type NativeStackNavigationOptions, useNavigation } from 'expo-router';
import { type ReactElement, startTransition, useLayoutEffect } from 'react';

import { light } from '../theme';
import { type HeaderAction, HeaderButtons, type HeaderIcon } from './header-buttons';
import { drawnHeader } from './stack-header';

export interface PageHeader {
  title?: string | ReactElement;
  /** Takes the place of the button that leads back. */
  left?: HeaderIcon;
  right?: HeaderAction;
  /** Icon buttons; a list that is not empty takes the place of `right`. */
  icons?: readonly HeaderIcon[];
  headerShown?: boolean;
}

/** How every header looks. Stacks start with it, so that it stands there before its page has loaded. */
export const headerLook: NativeStackNavigationOptions = {
  title: '',
  headerShadowVisible: false,
  headerStyle: { backgroundColor: light.bg },
  headerTitleStyle: { color: light.text, fontSize: 17, fontWeight: '600' },
  headerTintColor: light.accent,
  headerBackButtonDisplayMode: 'minimal',
  header: drawnHeader,
};

/** Hands the page's header to the stack that shows the page. */
export function usePageHeader({ title = '', left, right, icons, headerShown = true }: PageHeader) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    const options: NativeStackNavigationOptions = {
      ...headerLook,
      headerShown,
      ...(typeof title === 'string' ? { title } : { headerTitle: () => title }),
      ...(left && { headerLeft: () => <HeaderButtons icons={[left]} /> }),
      headerRight: () => <HeaderButtons icons={icons} right={right} />,
    };
    // Where no header is seen nothing waits for it: the page needn't be drawn twice before it shows.
    if (headerShown) navigation.setOptions(options);
    else startTransition(() => navigation.setOptions(options));
  }, [navigation, title, left, right, icons, headerShown]);
}
