/*
 * Puts alerts and prompts on the app's own dialog queue, under the same signatures as on the
 * phone.
 */
import { openAlert, openPrompt } from './requests';
import type * as phone from './show-alert';

/**
 * An empty list of buttons gets the OK as well, not just a missing one.
 */
export const showAlert: typeof phone.showAlert = (title, message, buttons, options) =>
  openAlert({ ...options, title, message, buttons: buttons?.length ? buttons : [{ text: 'OK' }] });

export const showPrompt: typeof phone.showPrompt = openPrompt;
