import { ActionSheetHost } from './action-sheet';
import { ToastHost } from './toast';

/** For a full-screen modal that shows toasts or action sheets: last in its screen. */
export const ModalHosts = () => (
  <>
    <ToastHost bottom={12} />
    <ActionSheetHost />
  </>
);
