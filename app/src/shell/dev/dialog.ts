import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { MessageBoxOptions, ShellWindow, WindowOptions } from '../shell';

type Question = Omit<MessageBoxOptions, 'type'> & {
  /** Given: the dialog has a text field with this content. */
  field?: string;
};

/** The dialog page's own bridge. */
export interface DialogPage {
  read(): Promise<Question>;
  answer(index: number, text: string): Promise<void>;
}

/** Message boxes and the save dialog, as a small page of their own. */
export function ask(
  createWindow: (options: WindowOptions) => ShellWindow,
  files: string,
  question: Question,
): Promise<{ index: number; text: string }> {
  const home = pathToFileURL(join(files, 'dialog.html')).href;
  return new Promise((resolve) => {
    const window = createWindow({
      title: question.title ?? 'Brovik',
      width: 420,
      height: 270,
      resizable: false,
      home,
      bridge: {
        name: 'dialog',
        methods: {
          read: () => question,
          answer: (index, text) => {
            resolve({ index: Number(index), text: String(text) });
            window.close();
          },
        },
        pushes: [],
      },
    });
    question.signal?.addEventListener('abort', () => window.close());
    window.onClosed(() => resolve({ index: question.cancelId, text: '' }));
    window.load(home).catch(() => window.close());
  });
}
