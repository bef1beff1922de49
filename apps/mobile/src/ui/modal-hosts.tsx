import type { NativeStackNavigationOptions } from 'expo-router';
import type { ReactNode } from 'react';

import { ActionSheetHost } from './action-sheet';
import { ToastHost } from './toast';
import { InModal } from './top-host';

/** For what covers the whole app without being a route: last in it. */
export const ModalHosts = () => (
  <InModal value>
    <ToastHost bottom={12} />
    <ActionSheetHost />
  </InModal>
);

interface ModalLayoutProps {
  options: NativeStackNavigationOptions;
  children: ReactNode;
}

/**
 * Every stack's `screenLayout`. On an iPhone nothing that the screens below a modal or a sheet draw can open over it,
 * so each has hosts of its own. In a browser they open over everything by themselves.
 */
export const modalLayout = ({ options: { presentation = 'card' }, children }: ModalLayoutProps) => (
  <>
    {children}
    {presentation !== 'card' && <ModalHosts />}
  </>
);
