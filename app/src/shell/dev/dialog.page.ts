/*
 * Shows the question that the shell holds and returns the index of the chosen button with the
 * field's text. The question is read once; Escape and submit wait on that same promise, so a key
 * pressed early still counts.
 */
import './dialog.css';
import { find, make } from '../../pages/dom';
import type { DialogPage } from './dialog';

declare const dialog: DialogPage;

const input = find<HTMLInputElement>('field');
const question = dialog.read();

const answer = (index: number) => void dialog.answer(index, input.value);

document.addEventListener('keydown', ({ key }) => {
  if (key === 'Escape') void question.then(({ cancelId }) => answer(cancelId));
});
input.form?.addEventListener('submit', (event) => {
  event.preventDefault();
  void question.then(({ defaultId }) => answer(defaultId));
});

void question.then(({ message, detail, buttons, defaultId, field }) => {
  find('message').textContent = message;
  find('detail').textContent = detail ?? '';
  input.hidden = field === undefined;
  input.value = field ?? '';
  find('buttons').append(
    ...buttons.map((label, index) => {
      const className = index === defaultId ? 'default' : '';
      return make('button', { type: 'button', className, onclick: () => answer(index) }, label);
    }),
  );
  // Enter then presses the default button, or submits the form from the field.
  (field === undefined ? find('buttons').querySelector<HTMLElement>('.default') : input)?.focus();
});
