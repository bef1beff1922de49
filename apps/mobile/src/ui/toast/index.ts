export { ToastHost } from './toast-host';
export { hideToast, showToast, type ToastRequest } from './toasts';
