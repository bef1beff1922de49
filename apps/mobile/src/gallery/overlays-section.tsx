/*
 * Opens each alert, prompt, sheet, toast and explainer from a button of its own. These are called
 * as functions and not rendered here, so their answers come back through callbacks or a promise.
 * Many of the answers end up in one line of text at the top, which shows that the right callback
 * ran. The time picker is the exception: it is rendered in place, with its value in local state.
 */
import { useState } from 'react';

import { showHealthAsk } from '@/health/health-ask';
import { closeLocationAsk, showLocationAsk } from '@/location/location-ask';
import { Btn, Card, showActionSheet, showAlert, showPrompt, showToast, T, TimePicker, timeLabel } from '@/ui';

/**
 * Shows the two explainers one after the other: the second waits until the first is answered. The
 * answers themselves aren't used.
 */
async function explainLocation() {
  await showLocationAsk('whileUsing', 'arrive');
  await showLocationAsk('always', 'arrive');
  // Comes after both, since closing between them would take the explainer away before its second
  // step.
  closeLocationAsk();
}

export function OverlaysSection() {
  const [said, setSaid] = useState('Nothing chosen yet');
  const [time, setTime] = useState(405);
  // Returns a handler and sets nothing yet. Without the inner function the text would be set while
  // the section renders, and not when a choice is made.
  const say = (text: string) => () => setSaid(text);
  return (
    <>
      <T v="sub" muted>
        {said}
      </T>
      <Btn
        kind="secondary"
        label="Alert that asks"
        onPress={() =>
          showAlert('Delete Home?', 'Its apps stop being blocked there.', [
            { text: 'Cancel', style: 'cancel', onPress: say('Kept') },
            { text: 'Delete', style: 'destructive', onPress: say('Deleted') },
          ])
        }
      />
      <Btn
        kind="secondary"
        label="Alert that tells"
        onPress={() => showAlert("Couldn't save the squad", 'Check your connection and try again.')}
      />
      <Btn
        kind="secondary"
        label="Prompt"
        onPress={async () => {
          // Null means the prompt was cancelled, which differs from an answer left empty: the
          // first gives "Cancelled", the second "Working on nothing".
          const text = await showPrompt('What are you working on?', { value: 'Emails' });
          setSaid(text === null ? 'Cancelled' : `Working on ${text || 'nothing'}`);
        }}
      />
      <Btn
        kind="secondary"
        label="Action sheet"
        onPress={() =>
          showActionSheet({
            title: 'Why are you reporting it?',
            message: 'Only we see your answer.',
            options: [
              { label: 'Spam', onPress: say('Spam') },
              { label: 'Something else', disabled: true },
              { label: 'Block this person', destructive: true, onPress: say('Blocked') },
            ],
            onCancel: say('Not reported'),
          })
        }
      />
      <Btn
        kind="secondary"
        label="Toast"
        onPress={() =>
          showToast({ text: 'Removed Oatmeal with berries', actionLabel: 'Undo', onAction: say('Undone') })
        }
      />
      <Btn kind="secondary" label="Location explainer" onPress={explainLocation} />
      <Btn kind="secondary" label="Health explainer" onPress={() => showHealthAsk()} />
      <Card>
        <TimePicker value={time} onChange={setTime} label="Alarm" />
        <T v="sub" muted center>
          {timeLabel(time)}
        </T>
      </Card>
    </>
  );
}
