// biome-ignore lint/style/noRestrictedImports: this is the one place that shows the phone's own alert
import { Alert, Platform } from 'react-native';

import { type AlertButton, type AlertOptions, openPrompt, type PromptOptions } from './requests';

/**
 * Shows the system's alert on a phone and the app's own dialog on the web.
 * Without buttons it has a single "OK".
 */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
): void {
  Alert.alert(title, message, buttons, options);
}

/** Asks for a line of text. Answers null when the user cancels; an empty text is an answer. */
export function showPrompt(title: string, options: PromptOptions = {}): Promise<string | null> {
  // Android has no such dialog of its own.
  if (Platform.OS !== 'ios') return openPrompt(title, options);
  return new Promise((answer) => {
    Alert.prompt(
      title,
      options.wrong ?? options.message,
      [
        { text: 'Cancel', style: 'cancel', onPress: () => answer(null) },
        {
          text: options.confirmLabel ?? 'Save',
          onPress: (text?: string) => answer((text ?? '').slice(0, options.maxLength)),
        },
      ],
      'plain-text',
      options.value,
    );
  });
}
