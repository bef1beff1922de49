import type { AlertButton } from './requests';
import { showAlert } from './show-alert';

/** Asks before something is done. The other button leaves everything as it is. */
export const showConfirm = (
  title: string,
  message: string | undefined,
  action: AlertButton,
  keepLabel = 'Cancel',
) => showAlert(title, message, [{ text: keepLabel, style: 'cancel' }, action]);
