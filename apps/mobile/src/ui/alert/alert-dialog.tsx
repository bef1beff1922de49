/*
 * Turns one alert request into a card with buttons and decides what each way out means. Every path
 * ends in `settleDialog`, which takes the request off the queue before it runs the action and
 * ignores an id that is gone. The same choice of preferred button sets both the focus and the
 * look, so the two agree.
 */
import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

import { DialogButton, DialogCard } from './dialog-card';
import { type AlertButton, type AlertRequest, settleDialog } from './requests';

export function AlertDialog({ request }: { request: AlertRequest }) {
  const { id, title, message, buttons, cancelable, onDismiss } = request;
  // A lone button counts as the way out, so Escape on a single "OK" runs that button's action.
  // With several buttons and none styled `cancel`, closing falls back to `dismiss`.
  const cancel = buttons.find(isCancel) ?? onlyOne(buttons);
  const preferred = preferredButton(buttons);
  const preferredRef = useRef<View>(null);
  // Two buttons share a row only if both texts have at most 12 characters: "Cancel" and "Go" do,
  // "Start the other one" with its 19 does not.
  const stacked = buttons.length > 2 || buttons.some((button) => button.text.length > 12);
  // One under the other, the way out comes last.
  const shown = stacked ? [...buttons].sort((a, b) => Number(isCancel(a)) - Number(isCancel(b))) : buttons;

  // Focus makes Enter press the preferred button. Running once is enough, because the host keys
  // the dialog by request id and so mounts a new one for each alert.
  useLayoutEffect(() => preferredRef.current?.focus(), []);

  // A press outside never stands for the cancel button: it runs `onDismiss`, and only if the alert
  // is cancelable.
  const dismiss = () => cancelable && settleDialog(id, onDismiss);
  const close = () => (cancel ? settleDialog(id, cancel.onPress) : dismiss());

  return (
    <DialogCard
      role="alertdialog"
      title={title}
      message={message}
      stacked={stacked}
      onRequestClose={close}
      onPressOutside={dismiss}
    >
      {shown.map((button, index) => (
        <DialogButton
          key={index}
          ref={button === preferred ? preferredRef : undefined}
          label={button.text}
          kind={kindOf(button, buttons)}
          onPress={() => settleDialog(id, button.onPress)}
        />
      ))}
    </DialogCard>
  );
}

const isCancel = ({ style }: AlertButton) => style === 'cancel';

const onlyOne = (buttons: AlertButton[]) => (buttons.length === 1 ? buttons[0] : undefined);

/** The button that Enter presses: never one that destroys something, unless there is no other. */
const preferredButton = (buttons: AlertButton[]) => {
  // For Cancel and Delete the wanted style is `cancel`, so Cancel gets the focus. If no button has
  // the wanted style, the last one is taken.
  const destroys = buttons.some((button) => button.style === 'destructive');
  const wanted = destroys ? 'cancel' : 'default';
  return buttons.findLast((button) => (button.style ?? 'default') === wanted) ?? buttons.at(-1);
};

/**
 * A cancel button stays plain even when it is the preferred one, as it is beside a destructive
 * button.
 */
const kindOf = (button: AlertButton, buttons: AlertButton[]) => {
  if (button.style === 'destructive') return 'destructive';
  return button === preferredButton(buttons) && !isCancel(button) ? 'primary' : 'plain';
};
