import { ActionSheetHost, AlertHost, ToastHost } from '@/ui';
import { RootStack } from './root-stack';

export const RootLayout = () => (
  <>
    <RootStack />
    <ToastHost />
    <ActionSheetHost />
    <AlertHost />
  </>
);
