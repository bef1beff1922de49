export { AlertHost } from './alert-host';
export type { AlertButton, AlertOptions, PromptOptions } from './requests';
export { showAlert, showPrompt } from './show-alert';
export { showConfirm } from './show-confirm';
export { showFailure, tellIfNotSaved } from './show-failure';
