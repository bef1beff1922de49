import { AlertDialog } from './alert-dialog';
import { PromptDialog } from './prompt-dialog';
import { useDialogs } from './requests';

/** Draws the app's own dialogs, one at a time. Mounted once, by the root layout. */
export function AlertHost() {
  const request = useDialogs((state) => state.queue[0]);
  if (!request) return null;
  return request.kind === 'alert' ? (
    <AlertDialog key={request.id} request={request} />
  ) : (
    <PromptDialog key={request.id} request={request} />
  );
}
