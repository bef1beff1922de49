import './dialog.css';
import type { DialogPage } from './dialog';

declare const dialog: DialogPage;

const byId = <E extends HTMLElement>(id: string) => document.getElementById(id) as E;
const input = byId<HTMLInputElement>('field');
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
  byId('message').textContent = message;
  byId('detail').textContent = detail ?? '';
  input.hidden = field === undefined;
  input.value = field ?? '';
  byId('buttons').append(
    ...buttons.map((label, index) =>
      Object.assign(document.createElement('button'), {
        type: 'button',
        textContent: label,
        className: index === defaultId ? 'default' : '',
        onclick: () => answer(index),
      }),
    ),
  );
  (field === undefined ? byId('buttons').querySelector<HTMLElement>('.default') : input)?.focus();
});
